export { default } from '@/editions/businessCards/SellPage.vue'
