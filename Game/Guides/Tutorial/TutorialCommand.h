#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Script/ScriptHandler.h"
#include "Game/Common/Event/Callback2Base.h"
#include "Game/Common/RCIPtr.h"
#include "Game/Guides/Tutorial/CallbackBase.h"

#include <memory>
#include <string>
#include <vector>

/// The base of what a tutorial does. It waits on the broadcast channel "tutorial" for what the player does, until it
/// has succeeded or failed.
class TutorialCommand
{
public:
    TutorialCommand() = default;
    explicit TutorialCommand(engine::Object* userObject);
    virtual ~TutorialCommand();
    TutorialCommand(const TutorialCommand&) = delete;
    TutorialCommand& operator=(const TutorialCommand&) = delete;

    virtual void execute();
    /// The command's own part.
    virtual void doExecute() {}
    virtual void onBroadcastCallback(const std::string& channel, engine::Object* message);
    /// The command's own part.
    virtual void doBroadcastCallback(const std::string& /*channel*/, engine::Object* /*message*/) {}

    bool isExecuting() const { return m_bExecuting; }
    // Nothing happens unless it runs. The command may be gone afterwards
    void onSuccess();
    void onFail();
    // Owned from now on
    void regSuccessCallback(CallbackBase* callback);
    void regFailCallback(CallbackBase* callback);

    void registerScriptHandler(int handler);
    void unregisterScriptHandler();
    void setTrackEvent(int event) { m_nTrackEvent = event; }
    int getTrackEvent() const { return m_nTrackEvent; }

protected:
    std::vector<RCIPtr<CallbackBase>> m_failCallbacks;
    std::vector<RCIPtr<CallbackBase>> m_successCallbacks;
    bool m_bExecuting = false;
    int m_nTrackEvent = -1;
    engine::Ref<engine::Object> m_pUserObject;
    Callback2Base<void, const std::string&, engine::Object*>* m_pBroadcastHandle = nullptr; ///< the broadcast centre's
    engine::ScriptHandler m_nScriptHandler;

private:
    std::shared_ptr<bool> m_life = std::make_shared<bool>(); ///< tells a running call that the command is gone
};
