/*
 * Shows progress with a timer made from a copy of a given sprite, and the remaining time with a
 * label in a host node. init() hides the source and puts the timer at the source's position, which
 * is right only if this node's coordinates match those of the source's parent. The base's polling
 * then drives updateProgress().
 */
#include "Game/Objects/Building/RoundProgessUI.h"

#include "Engine/Render/ProgressTimer.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/UI/MList/MObjectUtils.h"
#include "Game/UI/Text/CFontManager.h"

#include <algorithm>

RoundProgessUI* RoundProgessUI::create(ProgressUIDelegate* delegate, engine::Sprite* source, engine::Node* host)
{
    const auto timer = new RoundProgessUI(delegate);
    return engine::autoreleased(timer, timer->init(source, host));
}

RoundProgessUI::RoundProgessUI(ProgressUIDelegate* delegate) : ProgressInterface(delegate, true) {}

RoundProgessUI::~RoundProgessUI() = default;

bool RoundProgessUI::init(engine::Sprite* source, engine::Node* host)
{
    if (source)
    {
        m_timer = engine::ProgressTimer::create(MObjectUtils::copyCCSprite(source));
        m_timer->setPosition(source->getPosition());
        addChild(m_timer, 0, timeTag);
        source->setVisible(false);
    }
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getSubStatNumberFont();
    m_timeLabel = engine::Label::create("00:00:00", font.fontFile, 1.6f * static_cast<float>(font.size));
    m_timeLabel->setColor({0, 120, 0});
    if (host)
    {
        const engine::Size& size = host->getContentSize();
        m_timeLabel->setPosition(0.5f * size.width, 0.33f * size.height);
        // The label is the host's child, not this node's, so it stays in the host when this node
        // is removed. Without a host it is in no scene, but the member keeps it for
        // updateProgress().
        host->addChild(m_timeLabel, 1, timeTag);
    }
    return true;
}

bool RoundProgessUI::updateProgress()
{
    const double fraction = getFraction();
    const bool isComplete = fraction >= 1;
    // A fraction of 0.5 gives 50, and anything above 1 stays at 100.
    if (m_timer)
        m_timer->setPercentage(static_cast<float>(100 * std::min(fraction, 1.0)));
    m_timeLabel->setVisible(!isComplete);
    if (isComplete)
        m_timeLabel->disableStroke();
    else
        m_timeLabel->setString(getTimeText());
    return isComplete;
}
