export { default } from '@/modules/account/AboutPage.vue'
