/*
 * Lets the player open the crop harvester's work panel with a tap on the building, and plays the
 * building's working animation. A finished touch goes through ccTouchEnded to showDuzovazereUI,
 * which settles the map's pending slide, turns on the harvester mode and puts the panel on the
 * HUD. The panel and the controller call back to animateDuzovazere when work is done, and the end
 * of the "start" sequence clears the flag that it sets.
 */
#include "Game/Objects/CropHarvester/Duzovazere.h"

#include "Engine/Input/Touch.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CropHarvester/CDuzovazereController.h"
#include "Game/Objects/CropHarvester/DuzovazereUI.h"
#include "Game/Objects/Machines/AutomationManager.h"
#include "Game/Objects/MapObjectLayout.h"
#include "Game/Objects/MapOf.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Util/CSingleton.h"

#include <string_view>

namespace
{
CDuzovazereController* harvester()
{
    return Zentik::CSingleton<CDuzovazereController>::instance();
}
}

Duzovazere::Duzovazere(AreaData* record) : ConstructableBuilding(record) {}

void Duzovazere::animateDuzovazere()
{
    runAnimation("start");
    getApp()->getAudioService()->playEffect("tractor.mp3");
    m_bAnimating = true;
}

void Duzovazere::onAnimationCompleted()
{
    m_bAnimating = false;
}

void Duzovazere::completedAnimationSequenceNamed(const char* name)
{
    // Other sequences leave the flag alone. The null test comes first because a string_view can't
    // be made from null.
    if (name && std::string_view(name) == "start")
        onAnimationCompleted();
    ConstructableBuilding::completedAnimationSequenceNamed(name);
}

void Duzovazere::showDuzovazereUI()
{
    constexpr int panelOrder = 1000;
    // The steps of a slide are applied one by one, and plants save nothing from here on.
    if (GameMap* const map = mapOf(this))
    {
        map->closeSlideAction(false);
        map->sendBatchSlideActions();
    }
    // The position is relative to the parent, so the parent converts it to world space. The call
    // also turns on the harvester mode.
    harvester()->setDuzovazerePoint(getParent()->convertToWorldSpace(getPosition()));
    HUDLayer* const hud = hudOnScreen();
    DuzovazereUI* const panel = DuzovazereUI::create();
    // The mode is already on, so it must be turned off again here; without a panel nobody else
    // would do it.
    if (!hud || !panel)
        return harvester()->setInDuzovazereMode(false);
    // The panel is created without its building, which has to be set before a button can use it.
    panel->setDuzovazere(this);
    CLuaHelper::executeGlobalFunction("chat/launcher.lua", "closeChatUI");
    hud->addChild(panel, panelOrder);
}

/// The alert that gas is short.
void Duzovazere::clickedButtonAtIndex(int index, QMAlertWindow*)
{
    // Any other button leaves the alert without effect here.
    if (index == 0)
        harvester()->openGasolineStore();
}

// Touches

bool Duzovazere::isTouchingBuild(engine::Touch* touch)
{
    return isTouchingBuild(touch->getLocation());
}

bool Duzovazere::isTouchingBuild(const engine::Point& point)
{
    // Without a main picture there is nothing to hit, and the box isn't asked for.
    return m_baseSprite && isOnHouse(*this, m_baseSprite->getBoundingBox(), point);
}

bool Duzovazere::isAreaBaseTouched(const engine::Point& point)
{
    return isTouched(point) || isTouchingBuild(point);
}

bool Duzovazere::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    // While the automation panel is visible the touch is refused at its start.
    return !AutomationManager::instance()->isAutomationPanelVisible() &&
           ConstructableBuilding::ccTouchBegan(touch, event);
}

void Duzovazere::ccTouchMoved(engine::Touch* touch, engine::Event* event)
{
    // Marks the touch as a drag, so that ccTouchEnded doesn't take it for a tap.
    touchMoved = true;
    AreaBase::ccTouchMoved(touch, event);
}

void Duzovazere::ccTouchEnded(engine::Touch* touch, engine::Event* event)
{
    // An unfinished building leaves the whole touch to its base class, and the work panel can't
    // open.
    if (m_areaData->isUnderConstruction())
        return ConstructableBuilding::ccTouchEnded(touch, event);
    GameMap* const map = mapOf(this);
    if (map && !touchMoved && isAreaBaseTouched(touch))
    {
        // On a neighbour's farm a tap only raises a text; the building is neither opened nor
        // selected.
        if (GlobalData::instance()->isNeighbor())
            return showTextAnimation(Zentik::localized("neighbor_is_not_seed"), false, false);
        // Being moved ends its work early, and then nobody tells the end.
        const bool isWorking = m_bAnimating && m_animations && m_animations->getRunningSequence() == "start";
        // The flag alone could stay set after a sequence was cut short and block the panel for
        // good, so the running sequence has to agree.
        if (map->getState() == GameMapState_normal && !isWorking)
        {
            showDuzovazereUI();
            getApp()->getAudioService()->playEffect("panel_open.mp3");
        }
        // Selects the building even if the panel didn't open, for example while it works.
        map->onMapObjSelected(this);
    }
    AreaBase::ccTouchEnded(touch, event);
}
