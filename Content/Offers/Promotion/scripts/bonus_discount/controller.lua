-- The sample farm has no scripts for bonus discounts. Whoever asks gets the answer of a farm without.

function bonusDiscount_isValid() return false end
function bonus_discount_getBonusEndTime() return 0 end
function onPurchaseBonusDiscount() end
