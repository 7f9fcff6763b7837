-- Objects on the map that live in scripts: a building's picture, and what a tap opens.

local opens = {
    [650010] = function()
        require("pet_system/controller")
        PetSystem_openPetMainLayer()
    end,
    [650011] = function()
        require("npc_system/controller")
        showGuestHouse()
    end
}

function InitializeLuaMapObject(object)
    local id = object:getId()
    local picture = Sprite:create(QMUtils:getAvailableResourcePath(id .. "/" .. id .. ".png", false))
    if not picture then return false end
    object.m_baseSprite:setDisplayFrame(picture:getDisplayFrame())
    return opens[id] ~= nil
end

function ExecuteAreaBaseFunction(object, operation)
    if operation == "onTouchFromGuide" and GlobalData:instance():isMyFarm() then opens[object:getId()]() end
end
