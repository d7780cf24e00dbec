export { default } from '@/modules/cloudStock/SupplierPage.vue'
