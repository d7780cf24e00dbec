import { defineOfficeHome } from '@/modules/backOffice/defineOfficeHome'
import { usePage } from '@/platform/pages'
import { useRootStore } from '@/store/root'
import { withQuery } from '@/utils/page/withQuery'
import { workerApi, type WorkerHome } from '../api'

const entriesOf = (menu: NonNullable<WorkerHome['order_menu']>) =>
  menu.map(({ title, img, url, num }) => ({ name: title, icon: img, opens: url, count: num || undefined }))

export default withQuery({}, () => {
  const page = usePage()
  return defineOfficeHome({
    title: `${useRootStore().serviceName}端`,
    async load() {
      const home = await workerApi.home()
      if (!home.info) page.redirect('./settle')
      return home
    },
    picture: '/addons/ReservationService/jishi_bg.png',
    card: ({ info, store, header = [] }) => ({
      avatar_url: info?.avatar_url,
      name: store && info?.nickname,
      marks: store && info?.staff_level_name ? [info.staff_level_name] : [],
      lines: store ? [info?.user_id && `ID:${info.user_id}`, store.store_name].filter(Boolean) : [],
      figures: header.map(({ name, value }) => ({ title: name, value })),
      buttons: info ? [{ name: '编辑资料', icon: 'edit', opens: './edit' }] : [],
    }),
    menus: ({ order_menu = [], function_menu = [] }) => {
      const [all, ...orders] = entriesOf(order_menu)
      return [
        {
          title: '店铺订单',
          more: all && { name: '全部订单', opens: all.opens },
          entries: orders.slice(0, 4),
        },
        { title: '店铺功能', entries: entriesOf(function_menu) },
      ]
    },
  })
})
