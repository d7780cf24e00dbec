export { default } from '../store/StoreHomePage.vue'
