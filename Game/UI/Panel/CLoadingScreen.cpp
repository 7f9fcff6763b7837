/*
 * Covers the running scene with a shade, an animation and a line of text, and claims touches as
 * long as it is there. The static ways to show it meet in addOverlay(), which gives the overlay a
 * tag; dismiss() finds it by that tag, so nobody has to keep a pointer. An overlay that got a
 * condition through leaveWhen() tests it in update() and removes itself.
 */
#include "Game/UI/Panel/CLoadingScreen.h"

#include "Engine/Input/Touches.h"
#include "Engine/Scene/ColorLayer.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Text/Label.h"
#include "Framework/Localization/Localized.h"
#include "Game/UI/Fx/FX.h"

#include <utility>

namespace
{
constexpr int overlayTag = 987651;
constexpr int lastingTag = overlayTag + 1; ///< of one that dismiss() leaves alone
constexpr engine::Color4B shade{50, 50, 50, 150};
}

CLoadingScreen::CLoadingScreen(const char* text)
{
    // Called here because the overlay is made with plain new, with no create() that would do it.
    init();
    const engine::Size window = engine::Director::instance()->getWindowSize();
    addChild(engine::ColorLayer::create(shade, window.width, window.height));
    FX::addLoadingAnimation(this, window.width / 2, window.height / 2, 1, 0);

    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getWhiteMainTextFont();
    engine::Label* const label = engine::Label::create(text && *text ? text : Zentik::localized("LOADING"),
                                                       "HelveticaNeue-Bold.ttf", static_cast<float>(font.size));
    label->setColor(font.color);
    label->setPosition(window.width * 0.5f, window.height * 0.38f);
    addChild(label);
}

void CLoadingScreen::show(bool closeButtonEnabled)
{
    addOverlay(closeButtonEnabled);
}

void CLoadingScreen::showFor(engine::Node& panel)
{
    if (CLoadingScreen* const overlay = addOverlay(true))
        overlay->leaveWhen([waiting = engine::Weak(&panel)] { return !waiting || !waiting->isOnStage(); });
}

void CLoadingScreen::showUntil(std::function<bool()> isOver)
{
    CLoadingScreen* const overlay = addOverlay(false);
    if (!overlay)
        return;
    // The second tag hides this overlay from dismiss(), which looks for overlayTag.
    overlay->setTag(lastingTag);
    overlay->leaveWhen(std::move(isOver));
}

void CLoadingScreen::leaveWhen(std::function<bool()> isOver)
{
    // Must be set before updates start: update() calls it without a check, and an empty
    // std::function throws.
    m_isOver = std::move(isOver);
    scheduleUpdate();
}

CLoadingScreen* CLoadingScreen::addOverlay(bool closeButtonEnabled)
{
    engine::Scene* const scene = engine::Director::instance()->getRunningScene();
    if (!scene)
        return nullptr;
    auto* const overlay = engine::autoreleased(new CLoadingScreen);
    overlay->setTag(overlayTag);
    overlay->setIsCloseButtonEnabled(closeButtonEnabled);
    // From here on the scene owns the overlay. The pointer that goes back is for setting it up at
    // once, not for keeping.
    scene->addChild(overlay);
    return overlay;
}

void CLoadingScreen::update(float)
{
    if (m_isOver())
        removeFromParent();
}

void CLoadingScreen::dismiss()
{
    if (engine::Scene* const scene = engine::Director::instance()->getRunningScene())
        scene->removeChildByTag(overlayTag, true);
}

void CLoadingScreen::onEnter()
{
    Layer::onEnter();
    startTouches(this, true);
}

void CLoadingScreen::onExit()
{
    stopTouches(this);
    Layer::onExit();
}

bool CLoadingScreen::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    const engine::Size window = engine::Director::instance()->getWindowSize();
    // In a window of 1000 by 500 this is x from 900 to 1000 and y from 400 to 500.
    const engine::Rect corner(window.width * 0.9f, window.height * 0.8f, window.width * 0.1f, window.height * 0.2f);
    return !m_isCloseButtonEnabled || !corner.contains(convertTouchToNodeSpace(touch));
}

void CLoadingScreen::ccTouchMoved(engine::Touch*, engine::Event*) {}

void CLoadingScreen::ccTouchEnded(engine::Touch*, engine::Event*) {}
