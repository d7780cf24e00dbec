import { hasInitiator } from '../agency'
import { defineAgencyCentre } from '../defineAgencyCentre'

export default defineAgencyCentre({
  type: 'partner',
  title: '合伙人中心',
  showsRegion: (proxy) => !hasInitiator(proxy),
  ways: ({ optionList = [] }) =>
    optionList.flatMap(({ btnTxt }) =>
      btnTxt ? [{ name: btnTxt, opens: '/plugins2/partnerDistributor/partner/myTeam' }] : [],
    ),
})
