import { h } from 'vue'
import { defineStoreGoods } from '../goods/defineStoreGoods'
import StoreOfGoods from '../goods/StoreOfGoods.vue'

export default defineStoreGoods((goods) => h(StoreOfGoods, { goods }))
