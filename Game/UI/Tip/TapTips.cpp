/*
 * Extends the plain bubble by an icon: the size grows by the icon's share, the label gives way,
 * and later shifts take the icon along.
 */
#include "Game/UI/Tip/TapTips.h"

#include "Engine/Text/Label.h"
#include "Game/UI/Widget/Pieces.h"

TapTips* TapTips::create(engine::Node* icon, const char* text)
{
    return static_cast<TapTips*>(replaceCurrent(new TapTips(icon, text)));
}

TapTips::TapTips(engine::Node* icon, const char* text) : CMaterialTapTipsLayer(0, text, nullptr), m_icon(icon) {}

TapTips::~TapTips() = default;

float TapTips::getIconWidth() const
{
    // Without an icon the gap falls away too.
    return m_icon ? m_icon->getContentSize().width * m_icon->getScaleX() + adjusted(10) : 0;
}

engine::Size TapTips::calculateTipsSize()
{
    const engine::Size size = CMaterialTapTipsLayer::calculateTipsSize();
    return {size.width + getIconWidth(), size.height};
}

bool TapTips::addTipsMessage()
{
    if (!CMaterialTapTipsLayer::addTipsMessage())
        return false;
    if (!m_icon)
        return true;
    // Icon and text stay centred together. With an icon 40 wide, a gap of 10 and a text 80 wide
    // around 100, the text moves to 125 and the icon starts at 35.
    const float shift = getIconWidth() / 2;
    const engine::Point middle = m_tipsLabel->getPosition();
    m_tipsLabel->setPositionX(middle.x + shift);
    m_icon->setAnchorPoint({0, 0.5f});
    m_icon->setPosition(middle.x - m_tipsLabel->getContentSize().width / 2 - shift, middle.y);
    addChild(m_icon, 1);
    return true;
}

void TapTips::moveTipsBackgroundAndLabelBy(float dx)
{
    CMaterialTapTipsLayer::moveTipsBackgroundAndLabelBy(dx);
    // The icon is a child of the bubble, not of the label, so it must be moved separately.
    if (m_icon)
        m_icon->setPositionX(m_icon->getPositionX() + dx);
}
