#pragma once

#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/CFontManager.h"

/// The font in a size for the design screen.
inline CFontManager::fontConfig withSize(CFontManager::fontConfig font, float size)
{
    font.size = static_cast<int>(getApp()->getGraphicsContext()->adjustedFontSize(size));
    return font;
}
