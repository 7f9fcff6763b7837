--- Saves what the player did, for the server's rule of this name: saveAction("fillSheepOrder", { order_id = 7 }).
--- Stories may count it for an item.
function saveAction(method, values, item)
    local parameters = Dictionary:create()
    for name, value in pairs(values or {}) do parameters:setObject(String:create(tostring(value)), name) end
    QMGameStateController:instance():saveAction(nil, "genericAction", method, parameters, item or 0, 1, true)
end
