-- Where things stand on the loading screen, and its colours: tips, text and shadow.

function loading_getLogoPos()
    return "left"
end

function loading_getLoadingColors()
    return "153,51,0|255,255,255|90,54,22"
end

function loading_getLogoPosRatio()
    return 0.05, 0.97
end

function loading_getVerticalOffsetRatio()
    return 0.02
end

function loading_getTipsBgPosRatio()
    return 0.5
end

function loading_getAnimAnchor()
    return 0.5, 0.36
end

function loading_getLabelPosRatio()
    return 0.43
end
