import { h, onMounted } from 'vue'
import krEmpty from '@/components/krEmpty.vue'
import PlaceCard from '@/components/PlaceCard.vue'
import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import { oneself, signed } from '@/modules/records/recordParts'
import { askModal } from '@/platform/modal'
import { openPage } from '@/platform/pages'
import { useRootStore } from '@/store/root'
import { withQuery } from '@/utils/page/withQuery'
import { awayText } from '@/utils/place/formatDistance'
import { pickPlace } from '@/utils/place/location'
import { storeHome } from '@/utils/shops/shopHomes'
import { told } from '@/utils/values/told'
import { bonusCapitalApi, type BonusCapital } from './api'

/** The two currencies of the pools: one turns into balance, stores and friends take the other. */
const currencies = {
  drip: ({ config = {}, capital = {} }: Partial<BonusCapital>) => ({
    name: config.drip_name ?? '',
    price: config.drip_price,
    held: capital.drip,
    transfer: config.is_trans_balance ? '转余额' : undefined,
  }),
  bottle: ({ config = {}, capital = {} }: Partial<BonusCapital>) => ({
    name: config.bottle_name ?? '',
    price: config.bottle_price,
    held: capital.bottle,
    transfer: config.is_trans_bottle ? '转赠' : undefined,
  }),
}

const noPlace = () =>
  h(krEmpty, {
    mode: 'address',
    text: '请开启定位授权，为您推荐附近门店',
    btnText: '开启定位授权',
    onClick: () => pickPlace(),
  })

function storesNear({ longitude, latitude }: { longitude: number; latitude: number }) {
  return ledgerList({
    list: bonusCapitalApi.stores,
    query: { longitude, latitude },
    limit: 10,
    row: ({ id, store_name, logo_img, ...store }) =>
      h(PlaceCard, {
        place: {
          name: store_name,
          logo: logo_img,
          isOpen: store.shop_status === 1,
          hours: told`${store.business_time_start}-${store.business_time_end}`,
          distance: awayText(store.distance),
          address: store.address,
        },
        onClick: () => openPage(storeHome(id)),
      }),
  })
}

async function askForPlace() {
  const content = '请开启定位授权，为您推荐适用门店'
  if (await askModal({ content, confirmText: '定位授权', cancelText: '再看看' })) await pickPlace()
}

export default withQuery({ type: '' }, ({ type: asked }) => {
  const type = asked === 'drip' ? 'drip' : 'bottle'
  const currencyOf = currencies[type]
  const root = useRootStore()
  onMounted(() => type === 'bottle' && !root.location && askForPlace())

  const log = ledgerList({
    list: bonusCapitalApi.log,
    query: { type },
    limit: 10,
    row: (change) => ({
      title: change.capital_type_str,
      amount: signed(change.change_type, change.change_num),
      lines: { 时间: change.created_at, 说明: change.desc ?? '' },
    }),
  })

  return defineLedger({
    title: (info) => currencyOf(info).name,
    info: bonusCapitalApi.info,
    whenOff: 'notice',
    head: (info) => {
      const { name, price, held, transfer } = currencyOf(info)
      return {
        person: oneself(),
        figures: [
          { title: '当前价格(元)', value: price || 0 },
          { title: `可用${name}(个)`, value: held || 0 },
        ],
        buttons: transfer
          ? [
              {
                name: name + transfer,
                opens: `/plugins/pages/assets/balance/transferMoney?modal_type=${type}`,
              },
            ]
          : [],
      }
    },
    tabs: (info) =>
      type === 'drip'
        ? [{ own: log }]
        : [
            {
              name: '适用门店',
              ...(root.location ? { own: storesNear(root.location) } : { content: noPlace }),
            },
            { name: `${currencyOf(info).name}明细`, own: log },
          ],
  })
})
