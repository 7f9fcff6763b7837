/*
 * Answers questions about the lab, skills, essence and rare seeds by calling global functions of
 * one launcher script. The helpers at the top make the calls: tell() expects nothing back, ask()
 * returns a full set of values or none, and the others turn these values into numbers, texts or
 * objects. A script that doesn't answer therefore leads to a fallback, null or untouched outputs.
 * A few methods work with C++ objects instead, such as farm buildings, the event center and the
 * alert window.
 */
#include "Game/Progress/Skills/SkillManager.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/NumberOf.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/LabBarn/LabBarnBuilding.h"
#include "Game/Goods/LabBarn/RareSeedBuilding.h"
#include "Game/Progress/Skills/Effect/SkillWildHungerEffect.h"
#include "Game/Progress/Skills/LabBuilding.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"

#include <algorithm>
#include <cstdlib>

using Values = CLuaHelper::Values;

namespace
{
constexpr const char* script = "skill_system/launcher.lua";

void tell(const char* function, const Values& parameters = {})
{
    CLuaHelper::executeGlobalFunction(script, function, parameters);
}

/// Exactly `count` values, or none.
Values ask(const char* function, const Values& parameters, int count)
{
    Values results;
    CLuaHelper::executeGlobalFunction(script, function, parameters, results, count);
    // A short answer counts as none, so callers test only for empty and may then read the values
    // without checking their count.
    if (static_cast<int>(results.size()) < count)
        results.clear();
    return results;
}

int askNumber(const char* function, const Values& parameters = {}, int fallback = 0)
{
    const Values results = ask(function, parameters, 1);
    return results.empty() ? fallback : CLuaHelper::getIntValue(results.front(), fallback);
}

std::string askText(const char* function, const Values& parameters = {})
{
    const Values results = ask(function, parameters, 1);
    return results.empty() ? "" : CLuaHelper::getStringValue(results.front());
}

/// Null for none and for an object of another kind. It lasts until the end of the frame.
template <class T> T* askObject(const char* function, const Values& parameters)
{
    const Values results = ask(function, parameters, 1);
    const auto* const answer = results.empty() ? nullptr : results.front().as<engine::LuaValue::Instance>();
    auto* const object = answer ? dynamic_cast<T*>(answer->object.get()) : nullptr;
    if (!object)
        return nullptr;
    // The local results let go of the object on return. The extra count taken here is handed to
    // autoreleased(), so the caller gets a live pointer that it doesn't own and must retain to
    // keep longer.
    object->retain();
    return engine::autoreleased(object);
}

void readNumbers(const Values& results, std::initializer_list<int*> outputs)
{
    // Nothing is written unless the counts agree, so a failed call leaves the caller's values
    // whole and not half replaced.
    if (results.size() != outputs.size())
        return;
    auto value = results.begin();
    for (int* const output : outputs)
        *output = CLuaHelper::getIntValue(*value++);
}
}

// The skill lab

int SkillManager::getLabLevel()
{
    return askNumber("getLabLevel");
}

bool SkillManager::isLabUnlock()
{
    const Values results = ask("isLabUnlock", {}, 1);
    return !results.empty() && CLuaHelper::getBoolValue(results.front());
}

void SkillManager::unlockLab()
{
    tell("unlockLab");
}

int SkillManager::getLabUnlockLevel()
{
    // Without an answer the level is 100, while the other numbers asked for here fall back to 0.
    return askNumber("getLabUnlockLevel", {}, 100);
}

engine::Node* SkillManager::getLabBuilding()
{
    return findOuterBuilding(kLabTag);
}

void SkillManager::playLabProfessionAnim(int profession)
{
    // The three buildings are looked up separately. A lookup that doesn't yield the expected class
    // gives null and is passed over, and the others are still refreshed.
    if (auto* const lab = dynamic_cast<LabBuilding*>(findOuterBuilding(kLabTag)))
        lab->playProfessionAnim(profession);
    if (auto* const barn = dynamic_cast<LabBarnBuilding*>(findOuterBuilding(kLabBarnTag)))
        barn->updateAppearance();
    if (auto* const seeds = dynamic_cast<RareSeedBuilding*>(findOuterBuilding(kRareSeedBuildingTag)))
        seeds->updateRareSeedBuilding();
}

void SkillManager::openLabUI()
{
    tell("openSkillLabUI");
}

void SkillManager::openPlaySkillUI()
{
    // The panel opens only on the player's own farm and in the default scene; elsewhere the call
    // does nothing.
    if (GlobalData::instance()->isMyFarm() && currentScene() == SceneTypeDefault)
        tell("openPlaySkillUI");
}

void SkillManager::checkIfNeedLabGuide()
{
    tell("checkIfNeedLabGuide");
}

std::vector<int> SkillManager::getClassRecord()
{
    std::string text = askText("getClassRecordStr");
    // The list may end in a comma: "3,1," becomes "3,1", is split into 3 and 1 and leaves sorted
    // as 1, 3. Otherwise an empty last part could come out of atoi() as profession 0.
    if (text.ends_with(','))
        text.pop_back();
    std::vector<int> professions;
    if (text.empty())
        return professions;
    for (const std::string& part : GameUtil::split(text, ','))
        professions.push_back(std::atoi(part.c_str()));
    std::sort(professions.begin(), professions.end());
    return professions;
}

bool SkillManager::hasClass(int profession)
{
    const std::vector<int> professions = getClassRecord();
    // binary_search() needs the ascending order that getClassRecord() makes; in an unsorted list
    // it could miss a profession that is there.
    return std::binary_search(professions.begin(), professions.end(), profession);
}

bool SkillManager::isRareSeedsBarnUnlock()
{
    return !getClassRecord().empty();
}

// Skills

int SkillManager::getSkillLevel(int skill)
{
    return askNumber("getSkillLevel", {skill});
}

engine::Dictionary* SkillManager::getSkillOutputValue(int skill, int level)
{
    return askObject<engine::Dictionary>("getSkillOutputValue", {skill, level});
}

int SkillManager::getSkillSciInc(int skill)
{
    return askNumber("getSkillSciInc", {skill});
}

int SkillManager::getSkillEssenceUsage(int skill)
{
    return askNumber("getSkillEssenceUsage", {skill});
}

std::string SkillManager::getSkillNameById(int skill)
{
    return askText("getSkillNameById", {skill});
}

std::string SkillManager::getSkillIconNameById(int skill)
{
    return askText("getSkillIconNameById", {skill});
}

int SkillManager::getPassiveSkillId(int skill, int itemId)
{
    return askNumber("getPassiveSkillID", {skill, itemId});
}

bool SkillManager::isInBlacklist(int skill, int itemId)
{
    // The script receives the item as well, yet its answer is a list, so the item still has to be
    // looked for in it.
    const std::vector<int> items = numbersOf(askObject<engine::Array>("getSkillBlacklist", {skill, itemId}));
    return std::find(items.begin(), items.end(), itemId) != items.end();
}

int SkillManager::getUpgradeTimes()
{
    return askNumber("getUpgradeTimes");
}

SkillEffectBase* SkillManager::createSkillEffect(int skill)
{
    return skill == SkillIdWildHunger ? SkillWildHungerEffect::create() : nullptr;
}

int SkillManager::getEssencePoints()
{
    return askNumber("getEssencePoints");
}

void SkillManager::addEssencePoints(int delta)
{
    tell("addEssencePoints", {delta});
}

void SkillManager::essenceChanged(int value)
{
    // No script is called directly here: the value goes out as a signal. addEssencePoints() is the
    // method that tells the script of a change.
    getApp()->getEventCenter()->sigEssenceChanged(value);
}

// Rare seeds and drops

void SkillManager::tryHarvestRareSeed(int itemId, int& seed, int& count, int& passiveSkill)
{
    // The pointers stand in the order of the script's three results, so changing one side means
    // changing the other.
    readNumbers(ask("tryHarvestRareSeed", {itemId}, 3), {&seed, &count, &passiveSkill});
}

void SkillManager::getPossibleRareSeedID(int itemId, int& seed, int& count, int& third)
{
    readNumbers(ask("getPossibleRareSeedID", {itemId}, 3), {&seed, &count, &third});
}

void SkillManager::getProducerOfRareSeed(int seed, int& a, int& b)
{
    readNumbers(ask("getProducerOfRareSeed", {seed}, 2), {&a, &b});
}

void SkillManager::tryCollectRandomDrop(int objectId, int itemId, int productId, int count, int skill, int skillLevel,
                                        engine::Array* drops, bool flag)
{
    // The array goes over as an object under the type name "Array", so that the script can add to
    // it. No result is read; the caller looks into its own array afterwards.
    tell("tryCollectRandomDrop",
         {objectId, itemId, productId, count, skill, skillLevel, engine::LuaValue(drops, "Array"), flag});
}

void SkillManager::onGotRareSeedsForSkillUpgrade(int seed, int count)
{
    tell("onGotRareSeedsForSkillUpgrade", {seed, count});
}

void SkillManager::showRareSeedsFullTips(int itemId)
{
    constexpr int alertTag = 20160217;
    constexpr int alertZ = 20;
    StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    // An item without store data has no name to put into the message, so no alert appears.
    if (!item)
        return;
    const char* const message =
        getApp()->getLocalizationManager()->getStringWithString("rare_seed_over_limit", item->getName().c_str());
    GameScene::sharedInstance()->addChild(
        QMAlertWindow::create(message, nullptr, Zentik::localized("OK"), Zentik::localized("cancel")), alertZ,
        alertTag);
}

// The skill bar on the HUD

void SkillManager::setPlayLayerVisible(bool visible, bool animated)
{
    tell("setPlayLayerVisible", {visible, animated});
}

void SkillManager::publishSkillControlEvent(int a, int b, int c)
{
    tell("publishSkillControlEvent", {a, b, c});
}
