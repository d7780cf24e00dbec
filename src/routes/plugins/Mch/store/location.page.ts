export { default } from '@/modules/place/LocationPage.vue'
