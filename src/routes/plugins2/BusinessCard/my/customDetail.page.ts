export { default } from '@/editions/businessCards/VisitorPage.vue'
