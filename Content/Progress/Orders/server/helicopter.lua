--- Looking at the heliport's orders changes nothing: the sample has none.
function request.openHelicopterOrder() return {} end
