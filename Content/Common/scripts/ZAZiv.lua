-- What all other scripts may rely on. It is loaded first, after each reset.

--- Hears of every script error that native code runs into.
function __G__TRACKBACK__(message)
    print(debug.traceback("error: " .. tostring(message), 2))
    getApp():getLuaService():onLuaError(tostring(message))
    return message
end

local listeners = {}

--- Calls listen(arguments) at each moment of the game that has this number.
function onGameMoment(code, listen)
    listeners[code] = listeners[code] or {}
    table.insert(listeners[code], listen)
end

--- The game tells its moments here. One script's error is no other's.
function LUA_GLOBAL_CALL(code, arguments)
    for _, listen in ipairs(listeners[code] or {}) do
        xpcall(function() listen(arguments or {}) end, __G__TRACKBACK__)
    end
end

--- Makes one function of many commands: it answers 1 and the command's results, or 0 for a command that it lacks.
function dispatcher(commands)
    return function(command, arguments)
        local run = commands[command]
        if not run then
            return 0
        end
        return 1, run(unpack(arguments or {}))
    end
end

--- Some features lie in scripts that the sample farm lacks. Its server offers none of them, so that no player gets here.
function sayMissing()
    require("common/note")
    showNote(getEngine():getLocalizationManager():getString("script_feature_missing"))
end
