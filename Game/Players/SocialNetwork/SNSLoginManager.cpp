/*
 * Starts log-ins for scripts and passes their outcome on. loginSNS() picks the way in; the result
 * comes back later through sigUserAuth, which onAuthenticated() hands first to the one target and
 * then to the script callbacks. A single shared manager holds both, so they last until
 * purgeInstance(). The script bindings at the end expose all this under the names that scripts
 * use.
 */
#include "Game/Players/SocialNetwork/SNSLoginManager.h"

#include "Engine/Script/LuaStack.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Players/SocialNetwork/ConnectSNSLayer.h"
#include "Game/Session/Application/CAccountManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Util/Lasting.h"

using engine::Ref;

namespace
{
// constinit demands initialisation at compile time, so the holder is ready before static objects
// of other files run their constructors.
constinit Zentik::Lasting<Ref<SNSLoginManager>> s_instance;
}

// Built on first use, and again on the first call after purgeInstance(). A new manager starts with
// no target and no script callbacks.
SNSLoginManager* SNSLoginManager::instance()
{
    if (!*s_instance)
        *s_instance = Ref<SNSLoginManager>::adopt(new SNSLoginManager);
    return *s_instance;
}

void SNSLoginManager::purgeInstance()
{
    *s_instance = nullptr;
}

// Listening starts here, so a log-in that ends before the manager exists reaches no target or
// callback.
SNSLoginManager::SNSLoginManager()
{
    getApp()->getEventCenter()->sigUserAuth.connect(this, &SNSLoginManager::onAuthenticated);
}

SNSLoginManager::~SNSLoginManager() = default;

bool SNSLoginManager::accountMgrEnabled() const
{
    return controllers()->getAccountManager()->getEnabled();
}

bool SNSLoginManager::isLogin() const
{
    return controllers()->getSNSManager()->getLoginStatus() == CSNSManager::LoginStatusLoggedIn;
}

// Returns at once if the player is logged in; no callback is called from here in that case.
void SNSLoginManager::loginSNS()
{
    if (isLogin())
        return;
    if (accountMgrEnabled())
        ConnectSNSLayer::show(CSNSManager::CURRENT_SNS_PLATFORM, nullptr);
    else
        controllers()->getSNSManager()->login(false);
}

std::string SNSLoginManager::getCurrentSNSPlatform() const
{
    // The platform value serves as an index, so the name table must keep the order of the platform
    // constants.
    return snsPlatformNames[CSNSManager::CURRENT_SNS_PLATFORM];
}

void SNSLoginManager::onAuthenticated(bool success)
{
    // A copy, so the target may call setLogedInTarget() while it runs without replacing the
    // callback under its own feet.
    const SNSLoginCall target = m_target;
    if (target.call)
        target.call(success);
    m_scriptCallbacks.fire(
        [success](engine::LuaStack& stack)
        {
            stack.pushBoolean(success);
            // The number of values pushed for the Lua function: one, the result.
            return 1;
        });
}

// These constants exist for what their initialisation does: it registers the classes with the
// script engine.
static const auto call = engine::ScriptClass<SNSLoginCall>("Game", "SNSLoginCall");
// A function has a new id each time that a script hands it over, so only this one can remove it.
static const auto binding = engine::ScriptClass<SNSLoginManager, engine::Object>("Game", "SNSLoginManager")
                                .function("instance", &SNSLoginManager::instance)
                                .function("purgeInstance", &SNSLoginManager::purgeInstance)
                                .method("delete", [](SNSLoginManager&) { SNSLoginManager::purgeInstance(); })
                                .method("isIntegratedSNS", &SNSLoginManager::isIntegratedSNS)
                                .method("accountMgrEnabled", &SNSLoginManager::accountMgrEnabled)
                                .method("isLogin", &SNSLoginManager::isLogin)
                                .method("loginSNS", &SNSLoginManager::loginSNS)
                                .method("getCurrentSNSPlatform", &SNSLoginManager::getCurrentSNSPlatform)
                                .method("setLogedInTarget", &SNSLoginManager::setLogedInTarget)
                                .method("addScriptCallback",
                                        [](SNSLoginManager& self, int handler)
                                        {
                                            self.addScriptCallback(handler);
                                            // Gives the script the id to keep for
                                            // removeScriptCallback().
                                            return handler;
                                        })
                                .method("removeScriptCallback", &SNSLoginManager::removeScriptCallback);
