-- Tests that show a change to some players only. The server's reply says {"test": name, "group": "A" or "B"}; a test
-- without a group is over, and whoever takes part in none belongs to the group "default".

local groups = {}

function abTest_parseContent(recordId, content)
    groups[content:getString("test", recordId)] = content:getString("group", "")
end

function getAbTestGroup(test)
    return groups[test] or "default"
end

function isABTestOpen(test)
    return groups[test] ~= nil and groups[test] ~= ""
end
