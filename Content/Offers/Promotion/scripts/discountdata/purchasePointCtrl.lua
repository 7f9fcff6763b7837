-- Purchases bring no points on the sample farm.

function PurchasePointController_isValid() return false end
