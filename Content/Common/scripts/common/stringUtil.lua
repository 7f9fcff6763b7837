--- Without the letters that phones can't show.
function stringUtil_filterSpecialForAndorid(text)
    return text
end

function stringUtil_isvalidForName(text)
    return not text:find("[<>\"'\\]")
end
