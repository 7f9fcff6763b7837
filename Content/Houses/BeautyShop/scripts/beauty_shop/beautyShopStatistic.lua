require("beauty_shop/controller")

--- The bubble above the shop leads to what is done: it stands among the recipes.
function showStatisticLayer() showBeautyShopWindow() end
