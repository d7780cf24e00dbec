import './Mch/shop'
