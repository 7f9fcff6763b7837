/*
 * Carries one script request from creation to its end. create() builds it with its handler, and
 * process() hands a reply to the script. Replies, errors, failures and the destructor all lead to
 * end(), which tells the owner so that the queue can go on.
 */
#include "Game/Common/Scripting/LuaSyncService.h"

#include "Engine/Script/LuaEngine.h"
#include "Engine/Script/LuaStack.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Serialize/CSerializer.h"
#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/Scripting/CQMLuaService.h"

LuaSyncService* LuaSyncService::create(const char* action, int handler, bool showLoading, bool secure)
{
    auto* const request = new LuaSyncService(action, showLoading, secure);
    request->registerScriptHandler(handler);
    return request;
}

LuaSyncService::LuaSyncService(const char* action, bool showLoading, bool secure)
    : m_showLoading(showLoading), m_action(action ? action : "")
{
    // m_action is used from here on, since action may be null.
    initWithMobile();
    setRequestType(m_action.c_str());
    addActionParams(m_action.c_str(), true);
    if (secure)
        setHttpsMode(true);
}

LuaSyncService::~LuaSyncService()
{
    // Some replies never reach process().
    end();
}

void LuaSyncService::end()
{
    // May run more than once: after process(), the destructor comes here again and finds the owner
    // already null.
    if (m_owner)
        m_owner->onServiceProcessEnd(this);
}

int LuaSyncService::registerScriptHandler(int handler)
{
    m_handler.reset(handler);
    return handler;
}

void LuaSyncService::process(Zentik::IDataObject* root)
{
    // The function gets the action, the reply object and the reply as JSON. It runs before end()
    // lets the next waiting request go.
    if (m_handler.getId() > 0)
    {
        engine::LuaStack& stack = engine::luaStack();
        stack.pushString(m_action);
        stack.pushUserData(root, "IDataObject");
        stack.pushString(Zentik::toJson(root));
        stack.executeFunctionByHandler(m_handler.getId(), 3);
    }
    end();
}

void LuaSyncService::onWebRequestFailed(Zentik::CWebRequestBase* request)
{
    CWebService::onWebRequestFailed(request);
    end();
}

static const auto binding = engine::ScriptClass<LuaSyncService, CWebService>("Game", "LuaSyncService")
                                .function("create", &LuaSyncService::create);
