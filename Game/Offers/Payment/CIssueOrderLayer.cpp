/*
 * Shows one layer that first says an order is being checked and then turns into an alert with the
 * result. The static functions all work on the layer in current: open() queues it, tell() swaps
 * its content, and stopWaiting() or the alert's button closes it. Without such a layer they have
 * nothing to do, except for open().
 */
#include "Game/Offers/Payment/CIssueOrderLayer.h"

#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Game/UI/Text/CFontManager.h"

#include <utility>

namespace
{
constexpr int panelTag = 1000;
constexpr int queuedZOrder = 10;
constexpr engine::Color4B shade{0, 0, 0, 128};

// Doesn't keep the layer alive; onExit() and close() clear it.
engine::Weak<CIssueOrderLayer> current;
}

CIssueOrderLayer* CIssueOrderLayer::create()
{
    return engine::make<CIssueOrderLayer>();
}

bool CIssueOrderLayer::init()
{
    if (!Layer::init())
        return false;
    addChild(MaskLayer::node(shade), -1);

    const engine::Size window = engine::Director::instance()->getWindowSize();
    const float gap = getApp()->getGraphicsContext()->adjustedScale(10);
    const engine::Point middle{window.width / 2, window.height / 2};
    CFontManager* const fonts = CFontManager::shareFontManager();
    engine::Label* const label = engine::Label::create("正在检查订单...", fonts->getBodyTextFont(true).fontFile,
                                                       static_cast<float>(fonts->getFontSize(13)));
    label->setAnchorPoint({0, 0.5f});
    label->setPosition(middle.x + gap, middle.y);
    addChild(label);
    FX::addLoadingAnimation(this, middle.x - gap, middle.y, 1, 0);
    return true;
}

void CIssueOrderLayer::onExit()
{
    Layer::onExit();
    // After close() a new layer may already be current while the old one is still leaving, and it
    // must not be cleared.
    if (current == this)
        current = nullptr;
}

void CIssueOrderLayer::showAlert(const char* text)
{
    // From here on stopWaiting() leaves the layer alone, so the player gets to read the result.
    m_isChecking = false;
    removeAllChildren();
    addChild(QMAlertWindow::create(text, this, Zentik::localized("OK")));
}

void CIssueOrderLayer::clickedButtonAtIndex(int, QMAlertWindow*)
{
    close();
}

void CIssueOrderLayer::open()
{
    if (current)
        return;
    current = create();
    current->setTag(panelTag);
    controllers()->getNodeQueueManager()->pushNodeToQueue(current, queuedZOrder, 0);
}

bool CIssueOrderLayer::tell(const char* text)
{
    if (!current)
        return false;
    current->showAlert(text);
    return true;
}

void CIssueOrderLayer::stopWaiting()
{
    if (current && current->m_isChecking)
        close();
}

void CIssueOrderLayer::close()
{
    // One that was never shown hears of no exit.
    const engine::Ref<CIssueOrderLayer> closed = std::exchange(current, nullptr).get();
    CNodeQueueManager* const queue = controllers()->getNodeQueueManager();
    // Only the top node may be popped. A layer still waiting behind another popup is removed by
    // its tag, or that other popup would close instead.
    if (closed && queue->isNodeQueueTop(closed))
        queue->popNodeFromQueue(true);
    else if (closed)
        queue->removeNodeByTag(panelTag);
}
