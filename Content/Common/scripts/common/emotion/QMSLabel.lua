--- A text of a given width, as high as it needs.
function QMSInput_createLabelWithSizeLimit(node, text, font, size)
    local label = Label:create(text, font, size, Size(node:getContentSize().width, 0), 0, 0)
    label:setAnchorPoint(Point(0, 0))
    return label
end

--- A message on a board, and whether it is too long for its place.
function createQmsEmotionLabel(text, width, height, fits, font, size, red, green, blue)
    local label = Label:create(text, font, size, Size(width, 0), 1, 0)
    label:setColor(Color3B(red, green, blue))
    local isLong = label:getContentSize().height > height
    if isLong and fits then
        label:setDimensions(Size(width, height))
    end
    return label, isLong
end
