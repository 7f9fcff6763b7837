-- The sample farm has no scripts for the resort at the sea. Whoever asks gets the answer of a farm without.

function ResortOrder_CloseLayer() end

--- A building whose item says {"opens": "market"} leads to that feature: its controller has a function open_market().
function onTapBusinessBuilding(id)
    local feature = CGameMapHelper:getAreaByObjId(id).m_areaData:getStringValue("opens")
    if feature == "" then return sayMissing() end
    require(feature .. "/controller")
    _G["open_" .. feature]()
end
