/*
 * Builds a panel in init() from overridable steps and stops at the first that fails. While the
 * panel is on the stage it is the delegate of its layout's animation manager, so a subclass hears
 * when a sequence ends.
 */
#include "Game/UI/Panel/QMLayer.h"

#include "Framework/UI/MaskLayer.h"
#include "Game/UI/Panel/PanelLayout.h"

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
    if (!m_withMask)
        return true;
    MaskLayer* const mask = MaskLayer::node();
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
    // The load below is handed this same field, so a manager from an earlier call lets go of the
    // panel first, while it can still be reached.
    if (m_animationManager)
        m_animationManager->setDelegate(nullptr);

    engine::Node* const panel = addPanelLayout(*this, m_layoutFile.c_str(), m_animationManager);
    if (panel)
        setPanel(panel);
    return panel;
}

bool QMLayer::initMenu()
{
    return true;
}
}
