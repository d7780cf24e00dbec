export { default } from '@/modules/posts/PostGoodsPicker.vue'
