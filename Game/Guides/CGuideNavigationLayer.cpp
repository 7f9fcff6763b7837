/*
 * Leads through a list of prepared pages with one button, which goes on to the next page and on
 * the last one closes the panel. The order is create, setSteps, then entering the scene, where
 * onEnter shows page 0 through updateStep. Each press raises m_current and calls updateStep again,
 * which swaps the page in the panel. isOnLastPage decides what a press does, which button is seen
 * and whether the back button may close.
 */
#include "Game/Guides/CGuideNavigationLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Platform/Log.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"

namespace
{
constexpr int nextButton = 1;
constexpr int buttonsOrder = 1000;
}

CGuideNavigationLayer* CGuideNavigationLayer::create()
{
    return engine::make<CGuideNavigationLayer>();
}

CGuideNavigationLayer::CGuideNavigationLayer() : CBaseLayer("CGuideNavigationLayer") {}

CGuideNavigationLayer::~CGuideNavigationLayer()
{
    // The children and pages are let go before the sheet and texture that they may draw from are
    // unloaded.
    removeAllChildren();
    m_steps = nullptr;
    unloadTextureSheet("Guide");
    unloadTexture("Guide");
}

bool CGuideNavigationLayer::init()
{
    if (!CBaseLayer::init())
        return false;
    addMask();
    loadTextureSheet("Guide.plist");
    engine::Layer* const panel = engine::Layer::create();
    addChild(panel);
    setPanel(panel);

    MenuItemLabelImage* const next = createButton("neighbor_next_button", "button_blue1.png");
    next->setTag(nextButton);
    engine::Menu* const buttons = engine::Menu::create();
    buttons->setAnchorPoint({0.5f, 0.5f});
    buttons->addChild(next);
    panel->addChild(buttons, buttonsOrder);
    m_buttons = buttons;
    return true;
}

MenuItemLabelImage* CGuideNavigationLayer::createButton(const char* textKey, const char* picture)
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    return MenuItemLabelImage::create(Zentik::localized(textKey), font.fontFile, static_cast<float>(font.size),
                                      textures->spriteWithFrameNameSafe(picture),
                                      textures->spriteWithFrameNameSafe(picture), nullptr,
                                      {this, &CGuideNavigationLayer::onMenuPressed});
}

void CGuideNavigationLayer::setSteps(engine::Array* steps)
{
    if (!steps)
        engine::reportAssertion("Game/Guides/CGuideNavigationLayer", "setSteps", 74);
    m_steps = steps;
}

bool CGuideNavigationLayer::isOnLastPage() const
{
    // With three pages this turns true at m_current 2. It is also true without any steps, so such
    // a panel can still be closed.
    return !m_steps || m_current + 1 >= m_steps->count();
}

void CGuideNavigationLayer::updateStep()
{
    constexpr float buttonsBelowMiddle = 0.48f; // of the page's height
    // Call this once for each value of m_current: every call that gets past this check adds the
    // page, and on the last page an OK button too.
    if (!m_steps || m_current >= m_steps->count())
        return engine::reportAssertion("Game/Guides/CGuideNavigationLayer", "updateStep", 82);
    engine::Node* const panel = getPanel();
    if (m_current > 0)
        panel->removeChild(static_cast<engine::Node*>(m_steps->objectAtIndex(m_current - 1)), true);
    if (isOnLastPage())
    {
        // The new button takes over from the hidden one with the same handler, since createButton
        // binds both to onMenuPressed. A guide with a single page shows OK from the start.
        m_buttons->childByTag(nextButton)->setVisible(false);
        m_buttons->addChild(createButton("OK", "button_green1.png"), buttonsOrder);
    }

    auto* const page = static_cast<engine::Node*>(m_steps->objectAtIndex(m_current));
    const engine::Size& size = panel->getContentSize();
    page->setIgnoreAnchor(false);
    page->setAnchorPoint({0.5f, 0.5f});
    page->setPosition(size.width / 2, size.height / 2);
    panel->addChild(page, 0, 0);
    // Measured from the middle of the page: at a height of 500 the buttons sit 240 below it, 10
    // above the lower edge.
    m_buttons->setPosition(page->getPosition() - engine::Point(0, buttonsBelowMiddle * page->getContentSize().height));
}

void CGuideNavigationLayer::onEnter()
{
    // The first page is in the panel before willShow and the base class run.
    updateStep();
    willShow();
    CBaseLayer::onEnter();
}

void CGuideNavigationLayer::onMenuPressed(engine::Object*)
{
    // A second tap while the panel is closing must neither turn the page nor close it again.
    if (willBeClosed())
        return;
    playClick();
    if (isOnLastPage())
        return willClose();
    ++m_current;
    updateStep();
}

bool CGuideNavigationLayer::canRespondToBackBtnNow()
{
    return isOnLastPage() || getOutClickCloseEnabled();
}

bool CGuideNavigationLayer::respondToBackBtn()
{
    if (willBeClosed())
        return true;
    if (canRespondToBackBtnNow())
        willClose();
    else
        showCantRespondTips();
    // The press counts as handled even when the panel stays open and only shows a tip.
    return true;
}
