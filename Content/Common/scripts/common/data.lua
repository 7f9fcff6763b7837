--- What a server has answered, as a table. Numbers that are keys stay texts.
function readData(data)
    local values = {}
    if data:isArray() then
        for place = 0, data:arraySize() - 1 do values[place + 1] = readData(data:getArrayObject(place)) end
        return values
    elseif data:isDictionary() then
        data:dictBegin()
        while data:dictEnd() do
            local member = data:currDictMember()
            values[member:key():getString()] = readData(member:value())
            data:dictNext()
        end
        return values
    elseif data:isBool() then
        return data:getBool()
    elseif data:isString() then
        return data:getString()
    end
    return data:isInt64() and data:getInt64() or data:getDouble()
end
