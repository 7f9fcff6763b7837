/*
 * Fills requests with their parameters, either as flat form entries or as members of a JSON
 * document for the gateway. Both ways draw on one template, addCommonFacts, which hands names and
 * typed values to a callback; addCommonParams turns them into form text, while addCommonDataParams
 * keeps numbers and booleans typed. The document functions write into the object that
 * getDataParams finds and do nothing if the document's root is no object. Signature and request
 * number share a static counter, so the order in which they are read and advanced matters.
 */
#include "Game/Session/WebService/CWebService.h"

#include "Engine/Platform/Clock.h"
#include "Engine/Platform/Log.h"
#include "Framework/Context/CDeviceContext.h"
#include "Framework/Serialize/CJSONWriter.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Session/Application/CSessionManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Session/WebService/CWebContext.h"
#include "Game/Session/WebService/LocalTimeZone.h"
#include "Library/Util/Md5.h"

#include <rapidjson/document.h>

#include <type_traits>

namespace
{
const std::string& getPlayerUid()
{
    return GlobalData::instance()->getPlayerData()->getUid();
}

/// What every request says about player, device and game. The gateway wants to know a little more than a form.
template <class Add> void addCommonFacts(const Add& add, bool toGateway)
{
    const CQMUserContext& user = *getApp()->getUserContext();
    const Zentik::CDeviceContext& device = *getApp()->getDeviceContext();
    const CQMAppContext& app = *getApp()->getAppContext();
    const ConfigData& config = *GlobalData::instance()->getConfigData();

    // Exactly one of the two identities is sent. The test is for null, so an empty passport would
    // still go out as gmt_passportid.
    if (const char* const passport = GlobalData::instance()->getPassportId())
        add("gmt_passportid", std::string(passport));
    else
        add("snsid", getPlayerUid());
    add("login_session", user.getLoginSession());
    add("udid", device.getDeviceId());
    add("farm_uuid", user.getUUID());
    add("google_play_app_version", app.getAppMajorVersion());
    add("devsn", device.getDevsn());
    add("serialNumber", device.getSerialNumber());
    add("android_id", device.getAndroidId());
    add("devaid", device.getDevaid());
    add("lang", std::string(getApp()->getLocalizationManager()->getServerLanguage()));
    add("resource_type", std::string(device.isLowEndDevice() ? "low" : "high"));
    add("version", app.getAppVersion());
    add("platform", device.getPlatformName());
    if (toGateway)
    {
        const CSceneManager* const scenes = controllers()->getSceneManager();
        add("transport", getApp()->getWebContext()->getServiceURL());
        add("scene", static_cast<int>(scenes->getCurrentScene()));
    }
    add("session_id", getApp()->getSessionManager()->getSessionId());
    add("product", app.getAppCategory());

    // The cast selects the int64_t overload of addDataParam and gives the field and the signature
    // the same whole number. Calling getServerTime a second time for the signature could yield
    // another second.
    const auto timestamp = static_cast<int64_t>(QMGameStateController::getServerTime());
    add("timestamp", timestamp);
    add("qms_sign", CWebService::getSign(timestamp));
    add("qms_sso", CWebService::getQMSToken());
    add("post_merge", config.getPostMergeEnabled());
    // getSign has already put this number into qms_sign, so the counter may advance only after
    // both have read it. With the counter at 7, the signature and requestid both use 7 and the
    // next set of common facts uses 8.
    add("requestid", CWebService::getReqID());
    CWebService::incReqID();

    const LocalTimeZone zone = LocalTimeZone::read(toGateway);
    add("time_zone_offset", zone.offset);
    add("tm_isdst", std::string(zone.isDaylightSaving ? "1" : "0"));
    add("tm_gmtoff", zone.systemOffset);
    add("tm_zone", zone.name);
    add("actr", std::string("idfa"));
    if (config.getCSEnabled())
        add("is_cs", std::string("1"));
}
}

// A form

void CWebService::addActionParams(const char* action, bool withCommon)
{
    // The form variants differ in their controller; here the common facts are optional, and
    // without them no request number is used up.
    addEntry("controller", "mobileuser");
    addEntry("action", action);
    if (withCommon)
        addCommonParams();
}

void CWebService::addGiftActionParams(const char* action)
{
    addEntry("controller", "mobilegifts");
    addEntry("action", action);
    addCommonParams();
}

void CWebService::addOpenGraphActionParams(const char* action)
{
    addEntry("controller", "opengraph");
    addEntry("action", action);
    addCommonParams();
}

void CWebService::addCommonParams()
{
    // Form entries are text, so the type decides the conversion. Booleans are caught before
    // std::to_string, which would make "1" of true instead of leaving the wording to addBoolean.
    // Literals in addCommonFacts are wrapped in std::string because a char array would end up in
    // std::to_string and not compile.
    const auto add = [this](const char* name, const auto& value)
    {
        using Value = std::decay_t<decltype(value)>;
        if constexpr (std::is_same_v<Value, std::string>)
            addEntry(name, value.c_str());
        else if constexpr (std::is_same_v<Value, bool>)
            addBoolean(name, value);
        else
            addEntry(name, std::to_string(value).c_str());
    };
    addCommonFacts(add, false);
}

void CWebService::makeDocPostReq()
{
    // post_merge is added here as a form entry, apart from the one that addCommonFacts writes into
    // the document.
    setWebMethod(Zentik::WebMethodPost);
    addBoolean("post_merge", GlobalData::instance()->getConfigData()->getPostMergeEnabled());
}

// A document for the gateway

rapidjson::Value* CWebService::getDataParams()
{
    // The parameters are the second element of the "data" array. A root that is an object must
    // already hold that array with at least two elements, as neither is checked here.
    return m_document->IsObject() ? &(*m_document)["data"][1] : nullptr;
}

template <class T> void CWebService::appendDataParam(const char* name, T value)
{
    // Appends without looking for the name, unlike getDataParam: a number added twice under
    // "count" gives two members of that name. The name is copied into the document's allocator, so
    // the caller's string need not outlive the call.
    if (rapidjson::Value* const parameters = getDataParams(); parameters && name && *name)
        parameters->AddMember(rapidjson::Value(name, m_document->GetAllocator()), rapidjson::Value(value),
                              m_document->GetAllocator());
}

// Finds the named member or creates an empty one. The type applies to a new member alone; an
// existing one keeps its own, which is why the array and dictionary callers check before they
// write. Use the pointer before adding further members, since growing the object may move them.
rapidjson::Value* CWebService::getDataParam(const char* name, int type)
{
    rapidjson::Value* const parameters = getDataParams();
    if (!parameters || !name || !*name)
        return nullptr;
    if (parameters->HasMember(name))
        return &(*parameters)[name];
    auto& allocator = m_document->GetAllocator();
    parameters->AddMember(rapidjson::Value(name, allocator), rapidjson::Value(static_cast<rapidjson::Type>(type)),
                          allocator);
    // AddMember appends at the end, so the new member is the last one.
    return &(parameters->MemberEnd() - 1)->value;
}

void CWebService::addDataParam(const char* name, const char* text)
{
    // SetString replaces whatever the member held, of any type, and copies the text. Null is
    // stored as an empty string.
    if (rapidjson::Value* const value = getDataParam(name, rapidjson::kStringType))
        value->SetString(text ? text : "", m_document->GetAllocator());
}

void CWebService::addDataParam(const char* name, int value)
{
    appendDataParam(name, value);
}

void CWebService::addDataParam(const char* name, int64_t value)
{
    appendDataParam(name, value);
}

void CWebService::addDataParam(const char* name, uint64_t value)
{
    appendDataParam(name, value);
}

void CWebService::addDataParam(const char* name, double value)
{
    appendDataParam(name, value);
}

void CWebService::addDataParam(const char* name, bool value)
{
    appendDataParam(name, value);
}

void CWebService::addDataArrayParam(const char* name, const char* text)
{
    // Repeated calls with one name collect their texts in the same array. If the name already
    // holds something else, it is left alone.
    rapidjson::Value* const array = getDataParam(name, rapidjson::kArrayType);
    if (array && array->IsArray())
        Zentik::CJSONWriter(*m_document, *array).addArrayParam(text ? text : "");
}

void CWebService::addDataDictionaryParam(const char* name, const char* key, const char* text)
{
    if (!key || !*key)
        return;
    rapidjson::Value* const object = getDataParam(name, rapidjson::kObjectType);
    if (!object || !object->IsObject())
        return;
    // An earlier value is removed first so that the key occurs once. RapidJSON's RemoveMember
    // moves the last member into the gap, so the order of keys is not kept.
    object->RemoveMember(key);
    Zentik::CJSONWriter(*m_document, *object).addParam(key, text);
}

void CWebService::addCommonDataParams()
{
    // Strings need c_str() because addDataParam takes text as const char*; other types go to the
    // overload that matches them and stay numbers or booleans in the document.
    const auto add = [this](const char* name, const auto& value)
    {
        if constexpr (std::is_same_v<std::decay_t<decltype(value)>, std::string>)
            addDataParam(name, value.c_str());
        else
            addDataParam(name, value);
    };
    addCommonFacts(add, true);
}

void CWebService::addAppVersion()
{
    constexpr int line = 295; ///< by which the logs of all versions name this place
    engine::reportAssertion("Game/Session/WebService/WebService", "addAppVersion", line);
}

// Signature, session and numbers

std::string CWebService::getSign(int64_t timestamp)
{
    // The parts are joined as category_number_uid_timestamp_version_salt, so with number 7 and
    // timestamp 1000 the middle reads _7_uid_1000_. Order and separators are part of what is
    // hashed: changing either changes the signature.
    const CQMAppContext& app = *getApp()->getAppContext();
    std::string text = app.getAppCategory() + '_' + std::to_string(getReqID()) + '_' + getPlayerUid() + '_' +
                       std::to_string(timestamp) + '_' + app.getAppVersion() + '_' + s_saltStr;
    // Lowers ASCII letters alone, independent of the locale, before the hash is taken.
    for (char& c : text)
        if (c >= 'A' && c <= 'Z')
            c = static_cast<char>(c - 'A' + 'a');
    return Zentik::md5Hex(text);
}

bool CWebService::isTokenValid()
{
    // The word "undefined" counts as no token, just like an empty string. The comparison is exact,
    // so "Undefined" would pass.
    return !s_qmsToken.empty() && s_qmsToken != "undefined";
}

std::string CWebService::getRequestId()
{
    // Two requests may be made within a second.
    static unsigned s_count = 0;
    // The counter runs on for as long as the program does. Two calls in second 100 hash uid100_0
    // and uid100_1, so their inputs differ.
    return Zentik::md5Hex(getPlayerUid() + std::to_string(engine::Clock::seconds()) + '_' + std::to_string(s_count++));
}
