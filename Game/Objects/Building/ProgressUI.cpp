/*
 * Draws a bar whose fill is a fixed left piece, a stretched middle and a right piece that follows
 * the middle's end, with the remaining time over it. init() builds all the pieces, and the base's
 * polling then calls updateProgress(), which places the fill and refreshes the time. The time
 * shows only while it is wanted and the progress is incomplete.
 */
#include "Game/Objects/Building/ProgressUI.h"

#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/CUIContext.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/CFontManager.h"

#include <algorithm>

ProgressUI* ProgressUI::create(ProgressUIDelegate* delegate, bool showTime)
{
    const auto bar = new ProgressUI(delegate, showTime);
    return engine::autoreleased(bar, bar->init());
}

ProgressUI::ProgressUI(ProgressUIDelegate* delegate, bool showTime) : ProgressInterface(delegate, showTime) {}

ProgressUI::~ProgressUI() = default;

bool ProgressUI::init()
{
    const auto picture = [](const char* frame)
    { return getApp()->getTextureManager()->spriteWithFrameNameSafe(frame); };
    m_background = picture("panelui_status_0_new.png");
    const engine::Size& size = m_background->getContentSize();
    setContentSize(size);
    m_background->setPosition(size.width / 2, size.height / 2);
    addChild(m_background);

    const auto addFill = [this, picture](const char* frame, float x, float y)
    {
        engine::Sprite* const piece = picture(frame);
        piece->setAnchorPoint({0, 0});
        piece->setPosition(x, y);
        m_background->addChild(piece);
        return piece;
    };
    const Zentik::CGraphicsContext* const graphics = getApp()->getGraphicsContext();
    const float left = graphics->adjustedScale(3);
    const float y = 0.28f * size.height;
    m_left = addFill("panelui_status_l_new.png", left, y);
    // The middle begins one adjusted unit before the left piece ends, so the two overlap.
    const float middle = left + m_left->getContentSize().width - graphics->adjustedScale(1);
    m_middle = addFill("panelui_status_m_new.png", middle, y);
    m_right = addFill("panelui_status_r_new.png", middle + m_middle->getContentSize().width, y);

    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getSubStatNumberFont();
    m_timeLabel = engine::Label::create("", font.fontFile, static_cast<float>(font.size));
    m_timeLabel->enableStroke({0, 0, 0}, 0);
    m_timeLabel->setPosition(size.width / 2, size.height / 2);
    m_background->addChild(m_timeLabel, 1);
    return true;
}

bool ProgressUI::updateProgress()
{
    const double fraction = getFraction();
    const auto part = static_cast<float>(std::clamp(fraction, 0.0, 1.0));
    // The fill grows to the right because its pieces are anchored at their lower left. Scaling
    // does not change the content size, so the end is computed from the full width: a middle at x
    // 10, 100 wide, at a fraction of 0.25 puts the right piece at 35.
    m_middle->setScaleX(part);
    m_right->setPositionX(m_middle->getPositionX() + part * m_middle->getContentSize().width);
    updateTime();
    return fraction >= 1;
}

void ProgressUI::updateTime()
{
    // The fraction is asked for again because showRemainingTime() comes here too, without an
    // update of the bar.
    const bool isShown = m_showTime && getFraction() < 1;
    m_timeLabel->setVisible(isShown);
    if (!isShown)
        return m_timeLabel->disableStroke();
    const std::string text = getTimeText();
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getSubStatNumberFont();
    m_timeLabel->setString(text);
    // Each fit starts from the font's own size, not from the label's last one, so a text that was
    // shrunk can grow again.
    m_timeLabel->setFontSize(static_cast<float>(getApp()->getUIContext()->autofitString(
        text.c_str(), m_background->getContentSize().width, font.fontFile, font.size)));
    m_timeLabel->enableStroke({0, 0, 0}, 0);
}

void ProgressUI::showRemainingTime(bool shown)
{
    if (shown == m_showTime)
        return;
    // updateTime() reads the flag, so it is set first.
    m_showTime = shown;
    updateTime();
}
