-- Objects of the farm that wait in a house.

--- Saves that one went in or came out; then with the place where it stands, and how.
function saveStoredObject(method, id, object)
    local parameters = Dictionary:create()
    parameters:setObject(String:create(tostring(id)), "oid")
    if object then
        parameters:setObject(String:create(tostring(object:getPosX())), "x")
        parameters:setObject(String:create(tostring(object:getPosY())), "y")
        parameters:setObject(String:create(tostring(object:getFlipped())), "flipped")
        if object:getGreenHouseId() > 0 then
            parameters:setObject(String:create(tostring(object:getGreenHouseId())), "greenhouse_oid")
        end
    end
    QMGameStateController:instance():saveAction(nil, "genericAction", method, parameters, 0, 1, true)
end
