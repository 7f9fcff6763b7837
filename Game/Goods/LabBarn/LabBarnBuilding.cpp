#include "Game/Goods/LabBarn/LabBarnBuilding.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Ease.h"
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Array.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Scene/Director.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Goods/LabBarn/LabBarnController.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Tip/TipUiUtils.h"

using engine::Node;

namespace
{
constexpr const char* skillPanel = "SkillMainLayer";
constexpr const char* barnPanel = "LabBarnLayer";
constexpr float flightSeconds = 0.5f;
constexpr float maskSeconds = 0.01f;
constexpr int maskOpacity = 100;

void fadeMask(const Node& panel, float delay, int opacity)
{
    const engine::Array* const children = panel.getChildren();
    for (int i = 0; children && i < children->count(); ++i)
        if (auto* const mask = dynamic_cast<MaskLayer*>(children->objectAtIndex(i)))
        {
            mask->runAction(engine::Sequence::create(
                {engine::Delay::create(delay), engine::FadeTo::create(maskSeconds, static_cast<uint8_t>(opacity))}));
            return;
        }
}

engine::IntervalAction* makeFlight(const engine::Point& target)
{
    return engine::Ease::create(engine::MoveTo::create(flightSeconds, target), engine::Curve::BackOut);
}
}

void showLabLockedTip()
{
    if (TipUiUtils* const tip = TipUiUtils::getTip(Zentik::localized("rare_seed_container_lock")))
        GameScene::sharedInstance()->addChild(tip, BIGGER_ZORDER);
}

LabBarnBuilding* LabBarnBuilding::create()
{
    return engine::make<LabBarnBuilding>();
}

bool LabBarnBuilding::init()
{
    return Node::init() && loadBuildingSkin();
}

bool LabBarnBuilding::isTouched(engine::Touch* touch)
{
    constexpr int hintTag = 20160203;
    if (!containsTouchLocation(touch, m_buildingNode))
        return false;
    m_buildingNode->removeChildByTag(hintTag, true);
    return true;
}

// Taps

bool LabBarnBuilding::isUnlocked()
{
    return SkillManager::sharedInstance()->isLabUnlock();
}

void LabBarnBuilding::onClickedIfLocked()
{
    showLabLockedTip();
}

void LabBarnBuilding::onClickedIfUnlocked()
{
    openUI();
}

void LabBarnBuilding::openUI()
{
    LabBarnController::instance()->setOpenFromMap(true);
    GameScene::sharedInstance()->showLabBarnLayer();
}

void LabBarnBuilding::setLabBarnPanelOpacity(int opacity)
{
    constexpr float seconds = 0.2f;
    Node* const panel =
        LabBarnController::instance()->getOpenFromMap() ? GameScene::sharedInstance()->findPanel(barnPanel) : nullptr;
    if (panel)
        FX::setRecursiveShaderOpacity(panel, seconds, opacity);
}

// What it shows

void LabBarnBuilding::play(const std::string& sequence)
{
    if (m_animationManager)
        m_animationManager->runAnimationsForSequenceNamed(sequence.c_str());
}

bool LabBarnBuilding::loadBuildingSkin()
{
    if (!OuterAreaBase::loadBuildingSkin())
        return false;
    lab.read(true);
    if (!lab.isUnlocked)
    {
        play("uc1");
        return true;
    }
    LabBarnController* const barn = LabBarnController::instance();
    appearance =
        GlobalData::instance()->isMyFarm() ? barn->getCurrentAppearance() : barn->getLevelToAppearance(lab.barnLevel);
    if (appearance != 0)
        play("idle" + std::to_string(appearance));
    return true;
}

void LabBarnBuilding::updateAppearance()
{
    checkMapBuildingPosition();
    const auto flyAway = [this](std::initializer_list<const char*> panels)
    {
        for (const char* const panel : panels)
            setPanelFly(true, panel);
    };
    if (!lab.isUnlocked && isUnlocked())
    {
        play("upgrade2");
        flyAway({skillPanel, barnPanel});
        lab.isUnlocked = true;
        return;
    }
    const std::vector<int> classes = SkillManager::sharedInstance()->getClassRecord();
    if (classes.size() != lab.skillClasses.size())
    {
        if (lab.skillClasses.empty())
            flyAway({skillPanel, barnPanel});
        else
            flyAway({skillPanel});
        lab.skillClasses = classes;
    }
    const int reached = LabBarnController::instance()->getCurrentAppearance();
    if (reached == appearance)
        return;
    play("upgrade" + std::to_string(reached + 1));
    flyAway({skillPanel, barnPanel});
    appearance = reached;
}

// The panels make room while the building changes

void LabBarnBuilding::checkMapBuildingPosition()
{
    const engine::Size window = engine::Director::instance()->getWindowSize();
    LayerPanZoom* const land = GameScene::sharedInstance()->getPanZoomLayer();
    isOnScreen = land;
    for (const int tag : {kRareSeedBuildingTag, kLabTag, kLabBarnTag})
    {
        const Node* const building = land ? land->childByTag(tag) : nullptr;
        const engine::Point place = building ? building->convertToWorldSpace({}) : engine::Point();
        isOnScreen = isOnScreen && place.x > 0 && place.x < window.width && place.y > 0 && place.y < window.height;
    }
}

void LabBarnBuilding::setPanelFly(bool away, const char* layerName)
{
    constexpr float stay = 2;
    Node* const panel = isOnScreen ? GameScene::sharedInstance()->findPanel(layerName) : nullptr;
    if (!panel)
        return;
    if (!away)
    {
        const auto home = panelPlaces.find(layerName);
        if (home == panelPlaces.end())
            return;
        panel->runAction(makeFlight(home->second));
        fadeMask(*panel, flightSeconds, maskOpacity);
        panelPlaces.erase(home);
        return;
    }
    fadeMask(*panel, 0, 0);
    // A panel that is away already has its place.
    const engine::Point home = panelPlaces.emplace(layerName, panel->getPosition()).first->second;
    const float height = engine::Director::instance()->getWindowSize().height;
    panel->stopAllActions();
    panel->runAction(
        engine::Sequence::create({engine::Delay::create(maskSeconds), makeFlight({home.x, home.y + height})}));
    stopAllActions();
    runAction(engine::Sequence::create(
        {engine::Delay::create(stay), engine::CallFunction::create({this, &LabBarnBuilding::panelFlyBack})}));
}

void LabBarnBuilding::panelFlyBack()
{
    for (const char* const panel : {skillPanel, barnPanel})
        setPanelFly(false, panel);
}
