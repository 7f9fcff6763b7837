#include "Game/UI/Panel/QMLayer.h"

#include "Engine/Scene/Director.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"

namespace Zentik
{
QMLayer::QMLayer(const std::string& layoutFile, bool withMask, const std::string& name)
    : CBaseLayer(name), m_layoutFile(layoutFile), m_withMask(withMask)
{
}

bool QMLayer::init()
{
    return CBaseLayer::init() && initMask() && initPanel() && initMenu();
}

void QMLayer::onEnter()
{
    CBaseLayer::onEnter();
    if (m_animationManager)
        m_animationManager->setDelegate(this);
}

void QMLayer::onExit()
{
    if (m_animationManager)
        m_animationManager->setDelegate(nullptr);
    CBaseLayer::onExit();
}

bool QMLayer::initMask()
{
    return initMask(-128);
}

bool QMLayer::initMask(int priority)
{
    if (!m_withMask)
        return true;
    MaskLayer* const mask = MaskLayer::node(priority);
    if (!mask)
        return false;
    mask->setIsCloseButtonEnabled(false);
    setMask(mask);
    addChild(mask, -1);
    return true;
}

bool QMLayer::initPanel()
{
    if (m_layoutFile.empty())
        return false;
    if (m_animationManager)
        m_animationManager->setDelegate(nullptr);

    engine::AnimationManager* manager = nullptr;
    engine::Node* const panel =
        getEngine()->getLayoutManager()->loadCCBILayout(m_layoutFile.c_str(), this, &manager, true);
    m_animationManager = panel ? manager : nullptr;
    if (!panel)
        return false;
    setPanel(panel);
    panel->setIgnoreAnchor(false);
    panel->setAnchorPoint({0.5f, 0.5f});
    const engine::Size window = engine::Director::instance()->getWindowSize();
    panel->setPosition(window.width / 2, window.height / 2);
    addChild(panel);
    return true;
}

bool QMLayer::initMenu()
{
    return true;
}
}
