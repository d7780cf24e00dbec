export { default } from '@/editions/businessCards/GoodsFiguresPage.vue'
