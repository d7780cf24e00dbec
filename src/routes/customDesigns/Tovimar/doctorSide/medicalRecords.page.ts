import { defineLedger } from '@/modules/ledger/defineLedger'
import { useMall } from '@/utils/mall/mall'
import { withQuery } from '@/utils/page/withQuery'
import { patientLists } from './patientLists'

export default withQuery({ medical_no: '0', name: '' }, ({ medical_no, name }) => {
  const mall = useMall()
  const { visits, elsewhere } = patientLists(medical_no, { hidesFilters: true })
  const unlessHidden = (text: string, instead = '') => (mall.hiddenSpecialInfo ? instead : text)
  return defineLedger({
    title: () => unlessHidden(`${name}病情记录`, ' '),
    tabs: [
      { name: () => unlessHidden('病情记录'), own: visits },
      { name: () => unlessHidden('其他医疗机构数据'), own: elsewhere },
    ],
    keepsFilters: true,
  })
})
