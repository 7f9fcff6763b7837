-- The sample farm has no scripts for the beauty shop's recipes. Whoever asks gets the answer of a farm without.

function BeautyShopController_getReopenType() end
function gotoBeautyshop()
    sayMissing()
end
