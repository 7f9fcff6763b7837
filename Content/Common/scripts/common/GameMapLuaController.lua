-- Objects on the map that live in scripts. The sample farm has none.

function InitializeLuaMapObject()
    return true
end

function ExecuteAreaBaseFunction() end
