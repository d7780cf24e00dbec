export { default } from '@/editions/cloudStock/SupplierPage.vue'
