/*
 * Puts a light and a mark in the middle of the window and fades each on its own. show() has to
 * come first, since it fills the two references that the fades test; without them a fade does
 * nothing. The hint about the map's scale is a free function and uses none of this state.
 */
#include "Game/Progress/Skills/Cast/AimSpot.h"

#include "Engine/Action/Fade.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/LightSpot.h"
#include "Game/UI/Tip/HudTip.h"

namespace
{
engine::IntervalAction* makeFade(bool in)
{
    constexpr float seconds = 0.2f;
    if (in)
        return engine::FadeIn::create(seconds);
    return engine::FadeOut::create(seconds);
}
}

void AimSpot::show(engine::Node* parent, LightSpot* light)
{
    constexpr int spotZ = 100;
    constexpr float radius = 70;
    constexpr float markScale = 0.5f;
    const engine::Size window = engine::Director::instance()->getWindowSize();
    if (light)
    {
        light->setup(window.width / 2, window.height / 2, getApp()->getGraphicsContext()->adjustedScale(radius), false,
                     true, true);
        parent->addChild(light, spotZ);
    }
    // Stored even when null, so after a call without a light fadeLight() does nothing, while the
    // mark still appears.
    spot = light;
    mark = getApp()->getTextureManager()->spriteWithFrameNameSafe("panelui_shd.png");
    mark->setScale(markScale);
    mark->setPosition(window.width / 2, window.height / 2);
    parent->addChild(mark);
}

void AimSpot::fadeLight(bool in)
{
    if (spot)
        spot->runAction(makeFade(in));
}

void AimSpot::fadeMark(bool in)
{
    if (mark)
        mark->runAction(makeFade(in));
}

void showTipAtEdge()
{
    // A share of the largest scale: if that is 2, the limit is 1.76, so the tip comes at 1.7 but
    // not at 1.8.
    constexpr float almostLargest = 0.88f;
    const LayerPanZoom* const land = GameScene::sharedInstance()->getPanZoomLayer();
    if (land && land->isMovingOut() && land->getScale() < almostLargest * land->maxScale())
        showFarmTip(Zentik::localized("zapper_tryto_scale_map"));
}
