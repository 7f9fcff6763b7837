#include "Game/Guides/Tutorial/SeniorLevelCommand.h"

#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Guides/Tutorial/TutorialMessage.h"
#include "Game/Guides/Tutorial/TutorialService.h"
#include "Game/Guides/Tutorial/UI/HintDialogue.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Session/Application/GameApplication.h"

#include <iterator>

using Zentik::localized;

namespace
{
constexpr float moveSeconds = 0.3f;
constexpr uint8_t dark = 255;

/// What each stage waits for.
constexpr const char* awaited[] = {
    "hint_on_click",          // the button of the greeting
    "hint_on_exit",           // the greeting is gone
    "maskex_on_click",        // anywhere, while the star of the experience bar is lit
    "fake_hole_on_click",     // the gift beside it
    "lv150_reward_close",     // the reward that the gift has shown
    "lv150_panel_open",       // the bank
    "hint_open",              // what the guide says about it
    "maskex_on_click",        // beside the bank; isAwaited() knows the tap on it
    "lv150_trade_panel_open", // by the bank's button
    "lv150_cell_exchange",    // the first exchange
    "lv150_panel_close",      // the bank
    "hint_on_click",          // the button of the farewell
};

GameScene* farm()
{
    return GameScene::sharedInstance();
}

void say(const char* layout, const char* text, const char* button = nullptr)
{
    farm()->showIntroDialogue(layout, localized(text), button ? localized(button) : "");
}

void changeText(const char* text)
{
    if (auto* const dialogue = farm()->findPanel<HintDialogue>("HintDialogue"))
        dialogue->setMessage(localized(text));
}

/// Nothing can be touched.
void lockAll(uint8_t opacity)
{
    farm()->showLightMaskLayer(0, 0, 0, false, opacity, false);
}
}

void SeniorLevelCommand::doExecute()
{
    if (GameMap* const map = farm()->getGameMapLayer())
        map->setIsNeedShowHUD(true);
    farm()->closeCurrentLayer();
    lockAll(dark);
    say("Guide_npc_body.ccbi", "exp_bank_guide1", "exp_bank_guide_ok");
    // Where its layout is missing, nobody could light the farm again, and each start would end here.
    if (!farm()->findPanel<HintDialogue>("HintDialogue"))
        farm()->closeLightMaskLayer();
}

void SeniorLevelCommand::doBroadcastCallback(const std::string& channel, engine::Object* message)
{
    const std::string action = TutorialMessage::getAction(channel, message);
    if (action.empty())
        return;
    TutorialService* const service = TutorialService::sharedInstance();
    service->setCommandIndex(m_nStage);
    service->setCommandAction(action.c_str());
    if (isAwaited(action))
        reachStage(message);
}

bool SeniorLevelCommand::isAwaited(const std::string& action) const
{
    constexpr int bankStage = 7;
    return m_nStage < static_cast<int>(std::size(awaited)) &&
           (action == awaited[m_nStage] || (m_nStage == bankStage && action == "real_hole_on_click"));
}

/// The panels that close and open here send messages at once, which belong to the next stage.
void SeniorLevelCommand::reachStage(engine::Object* message)
{
    GameScene* const scene = farm();
    HUDLayer* const hud = scene->getHUDLayer2();
    const int stage = m_nStage;
    if (stage + 1 < static_cast<int>(std::size(awaited)))
        ++m_nStage;
    switch (stage)
    {
    case 0:
        return scene->closeIntroDialogue();
    case 1:
    {
        const engine::Point star = hud ? hud->getExpBarStarPos() : engine::Point();
        scene->closeLightMaskLayer();
        light({star.x, star.y, getApp()->getGraphicsContext()->adjustedScale(20)}, false);
        return say("Guide_npc_head.ccbi", "exp_bank_guide2");
    }
    case 2:
    {
        constexpr float sameRadius = -1;
        const engine::Point gift = hud ? hud->getExpBarGiftBoxPos() : engine::Point();
        scene->moveLightMaskLayer(gift.x, gift.y, sameRadius, moveSeconds);
        return changeText("exp_bank_guide3");
    }
    case 3:
        scene->closeIntroDialogue();
        scene->closeLightMaskLayer();
        CLuaHelper::executeGlobalFunction("experience_bank/controller.lua", "experience_bank_OpenReward", {""});
        return;
    case 4:
        return lockAll(0);
    case 5:
        m_panel = readSpot(message, "");
        m_button = readSpot(message, "btn_");
        m_close = readSpot(message, "close_");
        scene->closeLightMaskLayer();
        light(m_panel, true);
        return say("Guide_npc_head.ccbi", "exp_bank_guide4");
    case 7:
        scene->moveLightMaskLayer(m_button.x, m_button.y, m_button.radius, moveSeconds);
        return changeText("exp_bank_guide5");
    case 8:
        scene->closeIntroDialogue();
        scene->closeLightMaskLayer();
        m_button = readSpot(message, "btn_");
        return light(m_button, true);
    case 9:
        scene->closeLightMaskLayer();
        return light(m_close, true);
    case 10:
        scene->closeLightMaskLayer();
        lockAll(dark);
        return say("Guide_npc_body.ccbi", "exp_bank_guide6", "exp_bank_guide_bye");
    case 11:
        scene->closeIntroDialogue();
        scene->closeLightMaskLayer();
        return onSuccess();
    default:
        return;
    }
}

SeniorLevelCommand::Spot SeniorLevelCommand::readSpot(engine::Object* message, const std::string& prefix)
{
    const auto read = [&](const char* key) { return TutorialMessage::getNumber(message, (prefix + key).c_str()); };
    return {read("x"), read("y"), read("radius")};
}

/// An open one lets touches through.
void SeniorLevelCommand::light(const Spot& spot, bool isOpen)
{
    farm()->showLightMaskLayer(spot.x, spot.y, spot.radius, isOpen, dark, false);
}
