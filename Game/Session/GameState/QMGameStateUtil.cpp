/*
 * Builds the JSON document that saves a batch of actions. makeActionsJSON fills one batch object
 * in two steps, first with what holds for the whole batch and then with a queue of one entry per
 * action, and wraps it in the envelope that names the handler on the server. The values are built
 * from the inside out, each one filled before it is put into its parent. Building is not free of
 * side effects, as it uses up a request id.
 */
#include "Game/Session/GameState/QMGameStateUtil.h"

#include "Framework/Context/CDeviceContext.h"
#include "Framework/Serialize/CJSONWriter.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Session/Application/CSessionManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMAction.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Session/GameState/QMGameStateManager.h"
#include "Game/Session/WebService/CWebContext.h"
#include "Game/Session/WebService/CWebService.h"
#include "Game/Session/WebService/LocalTimeZone.h"
#include "Library/Util/Lasting.h"

#include <rapidjson/document.h>

using rapidjson::Document;
using rapidjson::Value;
using Zentik::CJSONWriter;

namespace
{
// The player's uid goes out under two names, "uid" and "snsid", with the same value.
void addPlayerAndDevice(CJSONWriter& batch)
{
    const CQMUserContext& user = *getApp()->getUserContext();
    const CQMAppContext& app = *getApp()->getAppContext();
    const Zentik::CDeviceContext& device = *getApp()->getDeviceContext();
    const char* const uid = GlobalData::instance()->getPlayerData()->getUid().c_str();

    batch.addParam("uid", uid);
    batch.addParam("snsid", uid);
    batch.addParam("login_session", user.getLoginSession().c_str());
    batch.addParam("udid", device.getDeviceId().c_str());
    batch.addParam("farm_uuid", user.getUUID().c_str());
    batch.addParam("google_play_version", app.getAppMajorVersion().c_str());
    batch.addParam("version", app.getAppVersion().c_str());
    batch.addParam("lang", getApp()->getLocalizationManager()->getServerLanguage());
    batch.addParam("transport", getApp()->getWebContext()->getServiceURL().c_str());
    batch.addParam("product", app.getAppCategory().c_str());
    batch.addParam("platform", device.getPlatformName().c_str());
}

void addCall(CJSONWriter& batch)
{
    const QMGameStateManager* const actions = QMGameStateManager::sharedManager();
    const SceneType scene = currentScene();
    // A counter of 7 gives "call7". The number comes from the manager, so it has to be brought up
    // to date before the document is built.
    batch.addParam("call_id", ("call" + std::to_string(actions->getCallCounter())).c_str());
    batch.addParam("is_delayed", actions->getIsDelayPost() ? "1" : "0");
    // The third farm is reported as the default scene; other scenes go out with their own number.
    batch.addParam("scene", static_cast<int>(scene == SceneTypeThirdFarm ? SceneTypeDefault : scene));
    batch.addParam("session_id", getApp()->getSessionManager()->getSessionId().c_str());
}

void addTimeAndSignature(CJSONWriter& batch)
{
    const LocalTimeZone zone = LocalTimeZone::read(false);
    batch.addParamStr("time_zone_offset", zone.offset);
    batch.addParam("tm_isdst", zone.isDaylightSaving ? "1" : "0");
    batch.addParamStr("tm_gmtoff", zone.systemOffset);
    batch.addParam("tm_zone", zone.name.c_str());

    // Read once and cut to whole seconds, because the signature is made from the very number that
    // is sent. A second reading could fall into the next second and no longer match it.
    const auto timestamp = static_cast<int64_t>(QMGameStateController::getServerTime());
    batch.addParamStr("timestamp", timestamp);
    batch.addParam("qms_sign", CWebService::getSign(timestamp).c_str());
    batch.addParam("qms_sso", CWebService::getQMSToken().c_str());
    batch.addParam("requestid", CWebService::getReqID());
    // Counts on after the id was written, so that the next document gets another one. This also
    // holds when the same batch is built a second time.
    CWebService::incReqID();
}

/// Experience and level are the latest, also when a batch is sent again: its answer is compared with them.
void addUserInfo(const Possessions& possessions, Document& document, CJSONWriter& batch)
{
    const PlayerData& player = *GlobalData::instance()->getPlayerData();
    Value info(rapidjson::kObjectType);
    CJSONWriter writer(document, info);
    writer.addParamStr("coins", possessions.coins);
    writer.addParamStr("reward_points", possessions.premium);
    writer.addParamStr("experience", player.getExperience());
    writer.addParamStr("op", possessions.op);
    writer.addParamStr("level", player.getLevel());
    writer.addParamStr("trade_currency", possessions.tradeCurrency);
    // Added last, when it is complete: rapidjson moves a value into its parent and leaves the
    // source null.
    batch.addParam("user_info", info);
}

/// Most features find their actions in a list that is named after them.
Value makeActionData(Document& document, QMAction& action)
{
    Value data;
    action.dataToJSON(document, data);
    const std::string& type = action.getActionType();
    // These two types go out bare. Another type, say "abc", is wrapped as {"abc": [data]}, a list
    // with a single element.
    if (type == "genericAction" || type == "attachedService")
        return data;
    Value list(rapidjson::kArrayType);
    CJSONWriter(document, list).addArrayParam(data);
    Value feature(rapidjson::kObjectType);
    CJSONWriter(document, feature).addParam(type.c_str(), list);
    return feature;
}
}

QMGameStateUtil* QMGameStateUtil::instance()
{
    static Zentik::Lasting<QMGameStateUtil> one;
    return one.get();
}

void QMGameStateUtil::makeActionsJSON(const SendQueue& queue, Document& document)
{
    const std::deque<QMAction*>& actions = queue.getActionQueue();
    // The first action decides for all, so a batch must not mix the actions of two farms. An empty
    // queue counts as not being the second farm, and the check keeps front() from being called on
    // it.
    const bool isSecondFarm = !actions.empty() && actions.front()->getSceneType() == SceneTypeSecondFarm;
    Value batch(rapidjson::kObjectType);
    makeDataParam(queue.getPossessions(), document, batch);
    makeDataActions(actions, document, batch);

    // The handler gets its arguments as an array whose order matters: "execute_batch", then the
    // batch object, then "save_data".
    Value data(rapidjson::kArrayType);
    CJSONWriter elements(document, data);
    elements.addArrayParam("execute_batch");
    elements.addArrayParam(batch);
    elements.addArrayParam("save_data");

    // Empties the document and makes its root an object, which it must be before members can be
    // added. The values built above keep their memory, as it belongs to the document's allocator
    // and not to the old root.
    document.SetObject();
    CJSONWriter writer(document, document);
    writer.addParam("Target", isSecondFarm ? "SecondFarmDataHandler.handle" : "MobileDataHandler.handle");
    writer.addParam("Response", "/1");
    writer.addParam("data", data);
}

// The batch must already be an object. Besides writing to it, this moves the request id on by one,
// so it should run once per document.
void makeDataParam(const Possessions& possessions, Document& document, Value& batch)
{
    CJSONWriter writer(document, batch);
    addPlayerAndDevice(writer);
    addCall(writer);
    addTimeAndSignature(writer);
    addUserInfo(possessions, document, writer);
    writer.addParam("actr", "idfa");
    // The member is left out altogether when the setting is off; no "0" is written.
    if (GlobalData::instance()->getConfigData()->getCSEnabled())
        writer.addParam("is_cs", "1");
}

void makeDataActions(const std::deque<QMAction*>& actions, Document& document, Value& batch)
{
    Value queue(rapidjson::kArrayType);
    int position = 0;
    for (QMAction* const action : actions)
    {
        // Counts skipped actions as well, so a position is the place in the queue and not in the
        // JSON array. If the second of three is skipped, the two entries get positions 1 and 3.
        ++position;
        // An action of this type exists to carry a request. Without one there is nothing to send,
        // and the actions after it still go out.
        if (action->getActionType() == "attachedService" && !action->getWebService())
            continue;
        Value data = makeActionData(document, *action);
        Value entry(rapidjson::kObjectType);
        CJSONWriter(document, entry).addParam("data", data);
        // Writes beside "data" in the same entry, so it has to run before the entry is moved into
        // the queue.
        action->paramToJSON(document, entry, position);
        CJSONWriter(document, queue).addArrayParam(entry);
    }
    // Also added when it is empty, so the batch has a "queue" in any case.
    CJSONWriter(document, batch).addParam("queue", queue);
}
