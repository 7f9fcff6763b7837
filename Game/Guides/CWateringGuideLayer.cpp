/*
 * Supplies the watering version of the four-page care guide: a tree picture, a pouring animation
 * and the lesson record that tells CareGuidePage which layouts, texts and timings to use. The step
 * classes differ only in the page they hand to that base, which does the showing. Pressing the
 * guide button takes the current node off the queue and then opens the pages over the HUD.
 */
#include "Game/Guides/CWateringGuideLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/GuidePage.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Animation/AnimatableSprite.h"
#include "Game/UI/Panel/CNodeQueueManager.h"

namespace
{
constexpr int appleTree = 48;

engine::Node* makeTree(bool isReady)
{
    const std::string file = QMUtils::getDocumentResourcePath(false, appleTree) + (isReady ? "/48/5.png" : "/48/3.png");
    return getApp()->getTextureManager()->spriteWithFileNameSafe(file.c_str());
}

void pourWater(engine::Node* layout, const engine::Point& place)
{
    constexpr float secondsPerFrame = 0.15f;
    constexpr int pictures = 5;
    constexpr int rounds = 2;
    engine::Array* const frames = engine::Array::create();
    for (int i = 0; i < rounds * pictures; ++i)
        frames->addObject(engine::String::create("watertreeanimation_" + std::to_string(i % pictures) + ".png"));
    // Adopting takes over the reference that comes with the new sprite. It is released at the end
    // of this function, and the layout then keeps the sprite.
    const auto can = engine::Ref<AnimatableSprite>::adopt(AnimatableSprite::create(frames, secondsPerFrame, nullptr));
    can->setPosition(place + engine::Point(0, 20));
    can->startAnimation();
    layout->addChild(can);
}

// The pages keep a reference to this record, not a copy, so it has to outlive them. As a namespace
// constant it does.
const CareLesson lesson = {.layouts = "WateringGuide_",
                           .descriptions = "guide_watering_",
                           .countColor = {255, 255, 255},
                           .countX = 0.3f,
                           .timerPicture = "appletree-time.png",
                           .popupTap = {15, 20},
                           .effectSeconds = 1.6f,
                           .makePlant = &makeTree,
                           .playEffect = &pourWater};
}

void showWateringGuideNavigationLayer(engine::Layer* parent)
{
    GuidePage::show(parent, {CWateringGuideLayerStep1::create(), CWateringGuideLayerStep2::create(),
                             CWateringGuideLayerStep3::create(), CWateringGuideLayerStep4::create()});
}

void CWateringGuideAlertDelegate::guideButtonPressed()
{
    controllers()->getNodeQueueManager()->popNodeFromQueue(true);
    showWateringGuideNavigationLayer(hudOnScreen());
}

CWateringGuideLayerStep1* CWateringGuideLayerStep1::create()
{
    return engine::make<CWateringGuideLayerStep1>();
}

// The page also picks the files: Counts is 1, which gives "WateringGuide_1.ccb" and the text
// "guide_watering_1".
CWateringGuideLayerStep1::CWateringGuideLayerStep1() : CareGuidePage(lesson, Counts) {}

CWateringGuideLayerStep2* CWateringGuideLayerStep2::create()
{
    return engine::make<CWateringGuideLayerStep2>();
}

CWateringGuideLayerStep2::CWateringGuideLayerStep2() : CareGuidePage(lesson, ToolFirst) {}

CWateringGuideLayerStep3* CWateringGuideLayerStep3::create()
{
    return engine::make<CWateringGuideLayerStep3>();
}

// Page 3 loads "WateringGuide_3.ccb" but takes the text "guide_watering_2".
CWateringGuideLayerStep3::CWateringGuideLayerStep3() : CareGuidePage(lesson, PlantFirst) {}

CWateringGuideLayerStep4* CWateringGuideLayerStep4::create()
{
    return engine::make<CWateringGuideLayerStep4>();
}

CWateringGuideLayerStep4::CWateringGuideLayerStep4() : CareGuidePage(lesson, Done) {}
