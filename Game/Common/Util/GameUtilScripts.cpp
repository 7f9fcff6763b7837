/*
 * Joins the game's C++ side with its Lua scripts. Most functions for the to-do list, skins and
 * icons pack their arguments into Lua values and call a global function of a script through
 * CLuaHelper; where an answer is needed, they also choose what holds when the call fails. The rest
 * hand small jobs to services of the application, such as events, crash reports, errors and audio.
 */
#include "Game/Common/Util/GameUtil.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Scene/Node.h"
#include "Engine/Script/LuaEngine.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/AreaBaseManager.h"
#include "Game/Farm/Scene/SceneType.h"
#include "Game/Fishing/Scene/CFishingScene.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/OuterMap/OuterAreaBase.h"
#include "Game/Session/Application/ErrorCode.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Debugging/CCrashHandler.h"
#include "Library/Debugging/CError.h"
#include "Library/Debugging/CErrorHandler.h"
#include "Library/Debugging/LogTypes.h"

using engine::LuaValue;

namespace
{
constexpr char todoPanel[] = "mission_panel/controller.lua";
constexpr char painter[] = "painter/controller.lua";

// Guards the calls to the painter script: without the feature they are not made, and the callers
// give their own default.
bool hasPainter()
{
    return getApp()->getFeatureManager()->getFeature("painter");
}

/// The script fills the node now or later.
void askForIcon(const char* function, engine::Node* node, std::initializer_list<LuaValue> more)
{
    // The node goes first and the extra values follow in the given order, which the script
    // function sees as its parameter order.
    CLuaHelper::Values parameters{LuaValue(node, "Node")};
    parameters.insert(parameters.end(), more);
    CLuaHelper::executeGlobalFunction("common/ui/icon.lua", function, parameters);
}

void playMusic(const char* music, const char* surroundings)
{
    // Both paths are set before the start, so that the music and the surroundings change together.
    Zentik::CAudioService& audio = *getApp()->getAudioService();
    audio.setBackgroudMusicRelativePath(music);
    audio.setEnvirommentMusicRelativePath(surroundings);
    audio.start();
}
}

// The to-do list

bool GameUtil::updateTodo(engine::Dictionary* entry, bool add)
{
    if (!entry)
        return false;
    CLuaHelper::Values results;
    const bool answered = CLuaHelper::executeGlobalFunction(todoPanel, "updateTodoDict",
                                                            {LuaValue(entry, "Dictionary"), add}, results, 1);
    // A failed call counts as true, so only a script that ran and said no gives false. A null
    // entry never gets this far and gives false.
    return !answered || CLuaHelper::getBoolValue(results.front());
}

bool GameUtil::isTodoAllowed(engine::Dictionary* entry)
{
    return entry && CLuaHelper::askBool(todoPanel, "gTodoAllowed", {LuaValue(entry, "Dictionary")});
}

void GameUtil::playTodoAddAnimation(int x, int y)
{
    CLuaHelper::executeGlobalFunction(todoPanel, "gTodoAddAnimation", {x, y});
}

void GameUtil::saveTodoData()
{
    CLuaHelper::executeGlobalFunction("mission_panel/data.lua", "saveTodoData");
}

// Skins of buildings

bool GameUtil::getBuildingCCBIName(const std::string& building, std::string& sheet, std::string& skin, bool flag)
{
    // The script returns two values, first the sheet and then the skin. On false both output
    // strings keep what the caller had in them.
    CLuaHelper::Values results;
    if (!hasPainter() ||
        !CLuaHelper::executeGlobalFunction(painter, "PainterController_getBuildCCBIName", {building, flag}, results, 2))
        return false;
    sheet = CLuaHelper::getStringValue(results[0]);
    skin = CLuaHelper::getStringValue(results[1]);
    return true;
}

// 0 when the painter feature is absent, without asking the script.
int GameUtil::getBuildingSkinId(const std::string& building)
{
    return hasPainter() ? CLuaHelper::askInt(painter, "PainterController_getSkinId", {building}) : 0;
}

void GameUtil::onBuildingSkinChanged(const std::string& building, int skinId)
{
    getApp()->getEventCenter()->sigBuildingSkinChanged(building, skinId);
}

void GameUtil::loadBuildingSkin(AreaBase* object)
{
    if (object)
        object->loadBuildingSkin();
}

void GameUtil::loadBuildingSkin(OuterAreaBase* building)
{
    if (building)
        building->loadBuildingSkin();
}

AreaBase* GameUtil::createBuildingByArea(int itemId)
{
    // An id of 0 or below is not looked up. The null item still goes to createAreaData, and a null
    // record ends the function.
    StoreData* const item = itemId > 0 ? GlobalData::instance()->getStoreData(itemId) : nullptr;
    AreaData* const record = createAreaData(item);
    if (!record)
        return nullptr;
    // The record is handed to the autorelease pool here, so no path below has to release it.
    engine::autoreleased(record);
    // Must be set before the factory gets the record, since the object is made from it in the next
    // step.
    record->setBoolValue("skin_skip", true);
    return AreaBaseManager::sharedInstance(0)->objFactory(record);
}

// Icons and texts

void GameUtil::addIconAsync(engine::Node* node, int itemId)
{
    askForIcon("icon_util_show_item_icon", node, {itemId});
}

void GameUtil::addIconByPath(engine::Node* node, const char* path, const char* fallbackPath)
{
    askForIcon("icon_util_show_item_icon_by_path", node, {path, fallbackPath});
}

void GameUtil::addLimitTaskIconAsync(engine::Node* node, int taskId)
{
    askForIcon("icon_util_show_limit_task_icon", node, {taskId});
}

void GameUtil::addLimitTaskBannerAsync(engine::Node* node, int taskId)
{
    askForIcon("icon_util_show_limit_task_banner", node, {taskId});
}

void GameUtil::addLimitTaskNpcAsync(engine::Node* node, int taskId, const engine::Point& position)
{
    // The casts cut the fraction towards zero: a position of 12.7, -3.5 reaches the script as 12,
    // -3.
    askForIcon("icon_util_show_limit_task_npc", node,
               {taskId, static_cast<int>(position.x), static_cast<int>(position.y)});
}

std::string GameUtil::filterStrForAndroid(const std::string& text)
{
    CLuaHelper::Values results;
    // If the script can't be run, the text comes back unfiltered rather than empty.
    if (!CLuaHelper::executeGlobalFunction("common/stringUtil.lua", "stringUtil_filterSpecialForAndorid", {text},
                                           results, 1))
        return text;
    return CLuaHelper::getStringValue(results.front());
}

// Services for the scripts

void GameUtil::callScriptHandleUtil(int handler, const char* event, engine::Object* source)
{
    // Handlers of 0 or below stand for no handler and are passed over silently.
    if (handler > 0)
        engine::LuaEngine::instance()->executeEvent(handler, event, source);
}

void GameUtil::reportCrashDebugMessageInLua(const char* text)
{
    // The text is an argument of "%s" and not the format itself, so a percent sign in a script's
    // message is printed as it is.
    if (Zentik::CCrashHandler* const reporter = getApp()->getCrashHandler(); reporter && text)
        reporter->reportCrashDebugMessage(0, "%s", text);
}

bool GameUtil::openAppURL(const char* url, const char*)
{
    // A std::string can't be made from a null pointer, hence the empty text. The second parameter
    // has no effect.
    return QMUtils::openAppURL(url ? url : "");
}

void GameUtil::exitFishing()
{
    CFishingScene::exit();
}

void GameUtil::setReloadWhileConfigUpdate(bool enabled)
{
    GlobalData& game = *GlobalData::instance();
    // The old value has to be read before it is overwritten, because only the change from off to
    // on may raise the error below.
    const bool wasEnabled = game.getReloadWhileConfigUpdate();
    game.setReloadWhileConfigUpdate(enabled);
    // Setting it again while it is on does nothing more, nor does switching it off. A timestamp
    // below 1 also ends it here, with the new setting already stored.
    if (wasEnabled || !enabled || game.getNextConfigAlertTs() < 1)
        return;

    Zentik::CError error(LogCategory::User, ErrorCode::ConfigurationUpdated);
    getApp()->getErrorHandler()->onError(&error);
}

// Music

void GameUtil::playBackGroundSoundIfEnable(SceneType scene)
{
    if (scene == SceneTypeDefault)
        playMusic("bg_music.mp3", "bg_env.mp3");
    else
        playMusic("bgm_MeadowrunTidewell.mp3", "");
}

void GameUtil::playBackGroundMusic(const char* path)
{
    // Changes the music only; the path for the surroundings stays as it was last set.
    Zentik::CAudioService& audio = *getApp()->getAudioService();
    audio.setBackgroudMusicRelativePath(path);
    audio.start();
}
