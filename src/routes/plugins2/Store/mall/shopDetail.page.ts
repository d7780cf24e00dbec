import { h } from 'vue'
import { defineStoreGoods } from '../goods/defineStoreGoods'
import StoreEntrance from '../goods/StoreEntrance.vue'

export default defineStoreGoods((goods) => h(StoreEntrance, { goods }))
