-- Tests that show a change to some players only. The server's reply says {"test": name, "group": "A" or "B"}; a test
-- without a group is over.

local groups = {}

function abTest_parseContent(recordId, content)
    groups[content:getString("test", recordId)] = content:getString("group", "")
end

function getAbTestGroup(test)
    return groups[test] or ""
end

function isABTestOpen(test)
    return getAbTestGroup(test) ~= ""
end
