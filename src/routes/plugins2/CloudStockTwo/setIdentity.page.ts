export { default } from '@/editions/cloudStock/SetIdentityPage.vue'
