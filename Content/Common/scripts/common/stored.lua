-- Objects of the farm that wait in a house.

require("common/save")

--- Saves that one went in or came out; then with the place where it stands, and how.
function saveStoredObject(method, id, object)
    local values = { oid = id }
    if object then
        values.x, values.y, values.flipped = object:getPosX(), object:getPosY(), object:getFlipped()
        if object:getGreenHouseId() > 0 then values.greenhouse_oid = object:getGreenHouseId() end
    end
    saveAction(method, values)
end
