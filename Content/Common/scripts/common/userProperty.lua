--- What houses make in place of goods. Here it is saws, for wood trees. The names are those that rewards have.
UserProperty = {}

function UserProperty:isUserProperty(name)
    return name == "nor_saw"
end

function UserProperty:getIcon()
    return ""
end

function UserProperty:add(name, count)
    if name == "nor_saw" then GlobalData:instance():addSaw(true, count) end
end
