/*
 * Holds one action and writes it as JSON in two parts: dataToJSON() gives its parameters or the
 * request it carries, and paramToJSON() gives its method, time, place and ids. Both public
 * constructors go through the private one, which settles the id, the server time and the guide
 * step, so these tell of the moment when the action was made and not when it is sent.
 */
#include "Game/Session/GameState/QMAction.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Framework/Serialize/CJSONWriter.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Objects/AreaData.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Session/GameState/QMGameStateManager.h"
#include "Game/Session/WebService/CWebService.h"

#include <rapidjson/document.h>

using Zentik::CJSONWriter;

namespace
{
SceneType sceneOfPlayer()
{
    if (GlobalData::instance()->isNeighbor())
        return controllers()->getNeighborController()->getNeighborLoadingScence();
    return currentScene();
}

// Joins the base and the number with a dash: 1000 and 7 give "1000-7".
std::string makeMethodId()
{
    QMGameStateManager* const actions = QMGameStateManager::sharedManager();
    return std::to_string(actions->getActionIdBase()) + "-" + std::to_string(actions->nextActionMethodID());
}

// A std::string must not be built from null, so null becomes an empty text.
std::string textOf(const char* text)
{
    return text ? text : "";
}
}

// Defined here, where CWebService is a complete type. The header only declares it, and the
// unique_ptr needs the whole type to delete the request.
QMAction::~QMAction() = default;

QMAction::QMAction()
    : m_methodId(makeMethodId()), m_createdAt(static_cast<int64_t>(QMGameStateController::getServerTime())),
      m_guideStep(CGuideService::sharedInstance()->getGuideStep()), m_sceneType(sceneOfPlayer()),
      m_parameters(engine::Dictionary::create())
{
}

QMAction::QMAction(AreaData* record, const char* actionType, const char* method) : QMAction()
{
    // What has begun on a farm goes on while it is hidden behind the other one, or while a neighbour's farm is on its
    // way: bees fly home, a felled tree gives its wood.
    m_sceneType = GlobalData::instance()->getFarmOf(record, m_sceneType);
    m_method = textOf(method);
    m_actionType = textOf(actionType);
    // Comes after getFarmOf(), so that a third farm found there is also turned into the default
    // scene.
    if (m_sceneType == SceneTypeThirdFarm)
        m_sceneType = SceneTypeDefault;
}

// Takes over the request, which must not be null because its "action" is read at once as the
// method.
QMAction::QMAction(CWebService* request) : QMAction()
{
    m_request.reset(request);
    m_method = textOf(request->getValue("action"));
    m_actionType = "attachedService";
}

// Null keeps the method there is, whereas in the constructor it gives an empty one.
void QMAction::setMethodType(const char* method)
{
    if (method)
        m_method = method;
}

// Numbers go through the text version, so 5 is kept as "5".
void QMAction::addParam(const char* name, int value)
{
    addParam(name, std::to_string(value).c_str());
}

void QMAction::addParam(const char* name, unsigned long value)
{
    addParam(name, std::to_string(value).c_str());
}

void QMAction::addParam(const char* name, const char* text)
{
    m_parameters->setObject(engine::String::create(text), name);
}

void QMAction::addParam(engine::Dictionary* parameters)
{
    m_parameters->addAll(parameters);
}

void QMAction::dataToJSON(rapidjson::Document& document, rapidjson::Value& value)
{
    value.SetObject();
    // A carried request is written in place of the parameters, so what addParam() collected
    // doesn't appear then.
    if (m_request)
        m_request->writeToJson(document, value, FILTER_JSON(), false);
    else
        CJSONWriter::ccObjToJSON(document, value, m_parameters);
}

// The position comes from the caller and may differ if the action is written again, while
// method_id stays the same.
void QMAction::paramToJSON(rapidjson::Document& document, rapidjson::Value& value, int position)
{
    CJSONWriter writer(document, value);
    writer.addParam("method", m_method.c_str());
    writer.addParamStr("timestamp", m_createdAt);
    writer.addParamStr("step", m_guideStep);
    writer.addParamStr("queue_id", position);
    writer.addParam("method_id", m_methodId.c_str());
    writer.addParam("scene", m_sceneType);
}

const std::set<std::string>& QMAction::FILTER_JSON()
{
    // Built at the first call and shared by reference from then on.
    static const std::set<std::string> names = {
        "tm_zone",         "tm_gmtoff", "tm_isdst",   "time_zone_offset", "requestid",     "qms_sign",
        "session_id",      "platform",  "version",    "product",          "resource_type", "lang",
        "login_session",   "devaid",    "android_id", "serialNumber",     "devsn",         "google_play_app_version",
        "ios_app_version", "farm_uuid", "udid",       "qms_sso"};
    return names;
}
