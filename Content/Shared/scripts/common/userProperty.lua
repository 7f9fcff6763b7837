--- Some machines could make coins or points in place of goods. None here does.
UserProperty = {}

function UserProperty:isUserProperty()
    return false
end

function UserProperty:getIcon()
    return ""
end
