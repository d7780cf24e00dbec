export { default } from './StoreHomePage.vue'
