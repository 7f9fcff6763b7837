#pragma once

#include "Engine/Base/Callback.h"
#include "Engine/Base/Signal.h"
#include "Framework/Scripting/LuaEvent.h"

#include <string>

/// What is called when a log-in ends; scripts can hand it over.
struct SNSLoginCall
{
    engine::Callback<bool> call;
};

/// Lets scripts log the player in to the social platform and hear how it ended.
class SNSLoginManager : public engine::Object, public engine::has_slots
{
public:
    static SNSLoginManager* instance();
    static void purgeInstance();
    SNSLoginManager();
    ~SNSLoginManager() override;

    bool isIntegratedSNS() const { return false; }
    bool accountMgrEnabled() const;
    bool isLogin() const;
    void loginSNS();
    std::string getCurrentSNSPlatform() const;

    void setLogedInTarget(const SNSLoginCall& target) { m_target = target; }
    void addScriptCallback(int handler) { m_scriptCallbacks.connect(handler); }
    void removeScriptCallback(int handler) { m_scriptCallbacks.disconnect(handler); }

    void onAuthenticated(bool success);

private:
    SNSLoginCall m_target;
    Zentik::LuaEvent m_scriptCallbacks;
};
