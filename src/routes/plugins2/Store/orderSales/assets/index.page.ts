import { defineLedger } from '@/modules/ledger/defineLedger'
import { storeAdmin } from '@/utils/session/backOffices'
import { moneyText, dollarsSymbol } from '@/utils/values/money'

const folder = '/plugins2/Store/orderSales/assets'

export default defineLedger({
  title: '店铺资产',
  info: () => storeAdmin.session.load(),
  head: ({ store_name, logo_img, balance, unsettled_amount }) => ({
    person: { nickname: store_name, avatar_url: logo_img },
    main: { title: '可提现', value: moneyText(balance, dollarsSymbol('store')) },
    figures: [{ title: '待结算', value: moneyText(unsettled_amount, dollarsSymbol('store')) }],
    buttons: [
      { name: '提现', opens: `${folder}/edit?from=2&type=admin` },
      { name: '提现记录', opens: `${folder}/withdrawalRecords` },
    ],
  }),
  reload: 'show',
})
