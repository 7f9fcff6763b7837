/*
 * Connects the building on the map with the seafood controller, the panel and the scripts. The
 * building's level sets the number of queue slots, and a Lua function decides whether a bubble
 * shows and for which item. The item last shown is remembered, so the bubble is set again only
 * when it changes.
 */
#include "Game/Houses/SeafoodHouse/SeafoodHouse.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Scripting/CLuaService.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Houses/SeafoodHouse/CSeafoodHouseController.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/MapOf.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Debugging/CCrashHandler.h"

SeafoodHouse::SeafoodHouse(AreaData* record) : ProcessingHouse(record)
{
    // Called from this constructor, where virtual calls already reach this class's overrides; from
    // a base constructor they would not.
    build();
}

void SeafoodHouse::setSlotNum()
{
    // One slot per upgrade level, but a single one during construction: level 3 gives 3 slots, or
    // 1 while it is being built on.
    controllers()->getSeafoodHouseController()->setSeafoodQueueSlotNum(
        m_areaData->isUnderConstruction() ? 1 : m_areaData->getUpgradeLevel());
}

bool SeafoodHouse::isAreaBaseTouched(const engine::Point& point)
{
    if (!m_baseSprite)
        getApp()->getCrashHandler()->reportCrashDebugMessage(
            LogCategory::CrashDebug, "NULL pointer in SeafoodHouse::isInScaledBoundingBox, tag = %d", 1);
    return ProcessingHouse::isAreaBaseTouched(point);
}

void SeafoodHouse::openUI()
{
    showPanel();
    mapOf(this)->onMapObjSelected(this);
}

// Needs no house object, as it is static; telling the map about the selection is left to openUI.
void SeafoodHouse::showPanel()
{
    GameScene::sharedInstance()->showSeafoodHouseLayer(0);
    getApp()->getAudioService()->playEffect("panel_open.mp3");
}

// The bubble

bool SeafoodHouse::isNeedShowBubble()
{
    const char* const script = "seafood/controller.lua";
    // Once loading succeeds the script is not required again; after a failure the next call tries
    // anew.
    m_isScriptLoaded = m_isScriptLoaded || getApp()->getLuaService()->requireScript(script);
    CLuaHelper::Values answers;
    if (m_isScriptLoaded)
        CLuaHelper::executeGlobalFunction(script, "isNeedShowSeafoodHouseBubble", answers, 2);
    // The script answers with a flag and an item id. If it isn't loaded or gives fewer than two
    // values, that counts as no bubble.
    const bool isWanted = answers.size() >= 2 && CLuaHelper::getBoolValue(answers[0]);
    // An item id of 0 also means no bubble, since 0 marks the hidden state in m_bubbleItemId.
    if (const int item = isWanted ? CLuaHelper::getIntValue(answers[1]) : 0)
    {
        if (item != m_bubbleItemId)
            getBubble()->setBubbleItem(std::to_string(item));
        m_bubbleItemId = item;
        return true;
    }
    // Forgetting the item makes the bubble be set afresh when the same item is wanted again.
    m_bubbleItemId = 0;
    if (getBubble()->getBubbleBackGround())
        isAbleToRemoveBubble(true);
    return false;
}

void SeafoodHouse::onBubbleClicked(engine::Object*)
{
    playClick();
    CLuaHelper::executeGlobalFunction("seafood/seafoodHouseStatistic.lua", "showSeafoodStatisticLayer");
}

static const auto binding = engine::ScriptClass<SeafoodHouse, AreaBase>("Game", "SeafoodHouse")
                                .method("openLevelupUI", &SeafoodHouse::openLevelupUI);
