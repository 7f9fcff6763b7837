require("beauty_shop/controller")

showBeautyShopWindow()
