--- What the player reads when the farm can't be reached. With the farm's id, the support can help.
function GetErrorCodeMsg(code, farmId)
    local message = getEngine():getLocalizationManager():getStringWithInt("ALERT_INTERNET_ERROR_CODE", code)
    if not farmId or farmId == "" then
        return message
    end
    return message .. "\nID " .. farmId
end
