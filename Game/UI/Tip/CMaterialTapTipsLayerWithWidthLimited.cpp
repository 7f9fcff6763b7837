/*
 * Makes an item bubble whose texts wrap within a width limit and whose height follows them.
 * calculateTipsSize() measures both texts and stores their sizes, which the later steps use to
 * shape the body, place the labels and correct a flip. With a limit of 0 or less the steps fall
 * back to the base class.
 */
#include "Game/UI/Tip/CMaterialTapTipsLayerWithWidthLimited.h"

#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <cmath>

using engine::Label;
using engine::Size;

namespace
{
float fontSize(float size)
{
    return getApp()->getGraphicsContext()->adjustedFontSize(size);
}
}

CMaterialTapTipsLayerWithWidthLimited* CMaterialTapTipsLayerWithWidthLimited::create(int itemId, const char* tips,
                                                                                     const char* name, float widthLimit)
{
    auto* const bubble = new CMaterialTapTipsLayerWithWidthLimited(itemId, tips, name, widthLimit);
    return replaceCurrent(bubble) ? bubble : nullptr;
}

CMaterialTapTipsLayerWithWidthLimited::CMaterialTapTipsLayerWithWidthLimited(int itemId, const char* tips,
                                                                             const char* name, float widthLimit)
    : CMaterialTapTipsLayer(itemId, tips, name), m_widthLimit(widthLimit)
{
}

Size CMaterialTapTipsLayerWithWidthLimited::calculateTipsSize()
{
    if (m_widthLimit <= 0)
        return CMaterialTapTipsLayer::calculateTipsSize();
    // A tenth of the limit is kept free. The margins added below come on top of this room.
    const float room = 0.9f * m_widthLimit;
    const char* const tipsFont = CFontManager::shareFontManager()->getBodyTextFont(false).fontFile;
    const char* const nameFont = CFontManager::shareFontManager()->getDialogTitleFont().fontFile;
    const Size tips = Label::measure(m_tips, tipsFont, fontSize(10), room);
    // The box is a little larger than measured, but not wider than the room. With a limit of 200
    // the room is 180: a hint 100 wide gets about 118, one 160 wide is held at 180.
    m_tipsSize = {std::ceil(std::min(1.18f * tips.width, room)), std::ceil(1.1f * tips.height)};
    // Without a name its size is zero, so it adds nothing to the sums for the body and the bubble.
    m_nameSize = m_name.empty() ? Size() : Label::measure(m_name, nameFont, fontSize(11), room);
    m_nameSize.width = std::ceil(m_nameSize.width);
    return {std::max(m_tipsSize.width, m_nameSize.width) + adjusted(20),
            m_arrow->getContentSize().height + m_tipsSize.height + m_nameSize.height + adjusted(5)};
}

void CMaterialTapTipsLayerWithWidthLimited::adjustTipsBackgroundPosition()
{
    // Has to come first: it calls calculateTipsSize(), which fills the stored sizes, and adds the
    // arrow and the body that are changed below.
    CMaterialTapTipsLayer::adjustTipsBackgroundPosition();
    if (m_widthLimit <= 0)
        return;
    const float margins = adjusted(10.5f) + (m_name.empty() ? 0 : adjusted(1));
    // Replaces the fixed height from the base class by that of the wrapped texts.
    m_body->setPreferredSize({getContentSize().width, m_tipsSize.height + m_nameSize.height + margins});
    // Now placed by its lower left corner, overlapping the arrow slightly. addTipsMessage() relies
    // on this when it adds the height to find the top.
    m_body->setAnchorPoint({0, 0});
    m_body->setPosition(0, m_arrow->getPositionY() + m_arrow->getContentSize().height - adjusted(6.5f));
}

bool CMaterialTapTipsLayerWithWidthLimited::addTipsMessage()
{
    if (m_widthLimit <= 0)
        return CMaterialTapTipsLayer::addTipsMessage();
    const float top = m_body->getPositionY() + m_body->getContentSize().height;
    const auto add =
        [this](const std::string& text, const CFontManager::fontConfig& font, float size, const Size& box, float y)
    {
        Label* const label = Label::create(text, font.fontFile, fontSize(size), box);
        label->setColor(font.color);
        label->setPosition(getContentSize().width / 2, y);
        addChild(label, 1);
        return label;
    };
    const auto adjustedY = [](float y) { return getApp()->getGraphicsContext()->adjustedY(y); };
    CFontManager* const fonts = CFontManager::shareFontManager();
    if (!m_name.empty())
        m_nameLabel =
            add(m_name, fonts->getDialogTitleFont(), 11, m_nameSize, top - m_nameSize.height / 2 - adjustedY(2));
    // The distance between the centres is half of both heights plus a gap: for a name 20 high and
    // a hint 40 high, 30 and the gap.
    const float tipsY = m_nameLabel
                            ? m_nameLabel->getPositionY() - (m_nameSize.height + m_tipsSize.height) / 2 - adjustedY(1)
                            : top - m_tipsSize.height / 2 - adjustedY(2);
    m_tipsLabel = add(m_tips, fonts->getBodyTextFont(false), 10, m_tipsSize, tipsY);
    return true;
}

void CMaterialTapTipsLayerWithWidthLimited::flipY()
{
    // The base class makes the same check but does not report it; without this one a second call
    // would move the labels again.
    if (m_isFlipped)
        return;
    CMaterialTapTipsLayer::flipY();
    if (m_widthLimit <= 0)
        return;
    // The base class swapped the centres, but the heights differ. A hint of 40 in the place of a
    // name of 20 reaches 10 too far, so both labels move by 10 and a small margin. This is down in
    // the bubble's coordinates, and up on the screen, since the layer is mirrored.
    const float down = adjusted(2) + (m_nameLabel ? (m_tipsSize.height - m_nameSize.height) / 2 : 0);
    for (Label* const label : {m_nameLabel.get(), m_tipsLabel.get()})
        if (label)
            label->setPositionY(label->getPositionY() - down);
}
