/*
 * Supplies the pictures, the effect and the layout names for a four-page guide to fertilizing; the
 * paging itself is left to GuidePage and CareGuidePage. Each page hands the same constant record
 * to its base constructor and adds one page kind, so the pages differ in that kind alone. The
 * guide opens over a given layer, or over the HUD when the delegate's button is pressed.
 */
#include "Game/Guides/CFertilizerGuideLayer.h"

#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/GuidePage.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/Particles/FertilizerContainer.h"
#include "Game/UI/Panel/CNodeQueueManager.h"

namespace
{
constexpr int plot = 1;
constexpr int corn = 4;

// The item number names both a folder and, by custom, the picture: item 4 with "4_3.png" gives the
// resource path of item 4 followed by "/4/4_3.png".
engine::Sprite* makePicture(int item, const std::string& file)
{
    const std::string folder = QMUtils::getDocumentResourcePath(false, item) + '/' + std::to_string(item) + '/';
    return getApp()->getTextureManager()->spriteWithFileNameSafe((folder + file).c_str());
}

// The crop becomes a child of the soil, so the caller places and removes both through the one node
// returned. Its position is in the soil's own space.
engine::Node* makePlot(bool isReady)
{
    constexpr float cropAboveMiddle = 14;
    engine::Sprite* const soil = makePicture(plot, "soil_1.png");
    engine::Sprite* const crop = makePicture(corn, isReady ? "4_4.png" : "4_3.png");
    const engine::Size& size = soil->getContentSize();
    crop->setPosition(size.width / 2, size.height / 2 + cropAboveMiddle);
    soil->addChild(crop);
    return soil;
}

void strewFertilizer(engine::Node* layout, const engine::Point& place)
{
    // The Ref takes over the reference that new gives and drops it on return; from then on the
    // layout keeps the effect alive.
    const auto effect = engine::Ref<FertilizerContainer>::adopt(new FertilizerContainer(0));
    effect->onAnimationEnter();
    effect->setPosition(place);
    layout->addChild(effect);
}

const CareLesson lesson = {.layouts = "FertilizerGuide_",
                           .descriptions = "guide_fertilizer_",
                           .countColor = {0, 0, 0},
                           .countX = 0.5f,
                           .timerPicture = "time-clover.png",
                           .popupTap = {7, 15},
                           .effectSeconds = 2,
                           .makePlant = &makePlot,
                           .playEffect = &strewFertilizer};
}

void showFertilizerGuideNavigationLayer(engine::Layer* parent)
{
    // All four pages are built before show() runs, and an entry is null when its layout is
    // missing.
    GuidePage::show(parent, {CFertilizerGuideLayerStep1::create(), CFertilizerGuideLayerStep2::create(),
                             CFertilizerGuideLayerStep3::create(), CFertilizerGuideLayerStep4::create()});
}

void CFertilizerGuideAlertDelegate::guideButtonPressed()
{
    // This may remove the very panel that is calling, which is why
    // CGuideIntroductionLayer::close() holds a reference to itself.
    controllers()->getNodeQueueManager()->popNodeFromQueue(true);
    showFertilizerGuideNavigationLayer(hudOnScreen());
}

CFertilizerGuideLayerStep1* CFertilizerGuideLayerStep1::create()
{
    return engine::make<CFertilizerGuideLayerStep1>();
}

CFertilizerGuideLayerStep1::CFertilizerGuideLayerStep1() : CareGuidePage(lesson, Counts) {}

CFertilizerGuideLayerStep2* CFertilizerGuideLayerStep2::create()
{
    return engine::make<CFertilizerGuideLayerStep2>();
}

CFertilizerGuideLayerStep2::CFertilizerGuideLayerStep2() : CareGuidePage(lesson, ToolFirst) {}

CFertilizerGuideLayerStep3* CFertilizerGuideLayerStep3::create()
{
    return engine::make<CFertilizerGuideLayerStep3>();
}

CFertilizerGuideLayerStep3::CFertilizerGuideLayerStep3() : CareGuidePage(lesson, PlantFirst) {}

CFertilizerGuideLayerStep4* CFertilizerGuideLayerStep4::create()
{
    return engine::make<CFertilizerGuideLayerStep4>();
}

CFertilizerGuideLayerStep4::CFertilizerGuideLayerStep4() : CareGuidePage(lesson, Done) {}
