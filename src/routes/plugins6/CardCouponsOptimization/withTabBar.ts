import { defineComponent, h } from 'vue'
import type { Component } from 'vue'
import AddonTabBar from '@/components/AddonTabBar.vue'

const folder = '/plugins6/CardCouponsOptimization'

/** One of the add-on's main pages, with the bar that leads to the others. */
export function withTabBar(content: Component, orders = 'orderList') {
  return defineComponent({
    setup() {
      const entries = [
        { text: '兑换', icon: 'exchange', route: `${folder}/exchangeEntrance` },
        { text: '卡券', icon: 'coupon-o', chosenIcon: 'coupon', route: `${folder}/integralCard` },
        { text: '礼包', icon: 'gift-o', chosenIcon: 'gift', route: `${folder}/giftPackCard` },
        { text: '订单', icon: 'orders-o', route: `${folder}/${orders}` },
      ]
      return () => [h(content), h(AddonTabBar, { entries })]
    },
  })
}
