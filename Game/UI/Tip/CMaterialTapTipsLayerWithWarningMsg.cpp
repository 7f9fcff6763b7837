/*
 * Makes an item bubble whose third line is a red warning, reusing the layout of the base class but
 * not its init().
 */
#include "Game/UI/Tip/CMaterialTapTipsLayerWithWarningMsg.h"

#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Session/Application/GameApplication.h"

#include <algorithm>

CMaterialTapTipsLayerWithWarningMsg* CMaterialTapTipsLayerWithWarningMsg::create(int itemId, const char* warning,
                                                                                 const char* tips, const char* name)
{
    auto* const bubble = new CMaterialTapTipsLayerWithWarningMsg(itemId, warning, tips, name);
    // replaceCurrent() returns the base type; it is used only to tell success from failure.
    return replaceCurrent(bubble) ? bubble : nullptr;
}

CMaterialTapTipsLayerWithWarningMsg::CMaterialTapTipsLayerWithWarningMsg(int itemId, const char* warning,
                                                                         const char* tips, const char* name)
    : CMaterialTapTipsLayer(itemId, tips, name), m_warning(warning ? warning : "")
{
}

bool CMaterialTapTipsLayerWithWarningMsg::init()
{
    // Calls Layer::init() directly, because the init() of the base class gives up when there is no
    // hint.
    if (!Layer::init() || m_warning.empty())
        return false;
    // The warning can stand alone.
    getMaterialNameAndTips();
    if (!addTipsBackground() || !addTipsMessage())
        return false;
    // Starts the closing timer, which the skipped init() would have done.
    setCloseTime(usualCloseTime);
    return true;
}

engine::Size CMaterialTapTipsLayerWithWarningMsg::calculateTipsSize()
{
    const engine::Size size = getTwoLineSize();
    const float margins = getApp()->getGraphicsContext()->adjustedScale(20);
    // Only the width grows; the third line finds its place within the same height.
    return {std::max(size.width, getLineWidth(m_warning) + margins), size.height};
}

bool CMaterialTapTipsLayerWithWarningMsg::addTipsMessage()
{
    if (!CMaterialTapTipsLayer::addTipsMessage())
        return false;
    // Comes after the base class has made its labels, since these move to make room.
    addThirdLine(m_warning, {255, 0, 0});
    return true;
}
