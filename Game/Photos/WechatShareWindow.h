#pragma once

#include "Engine/Scene/Layer.h"

class WechatShareWindow;

/// Hears what the player chose.
class WechatWindowDelegate
{
public:
    virtual ~WechatWindowDelegate() = default;

    /// 0 and 1 are where to share, 2 closes.
    virtual void clickedButtonAtIndex(int index, WechatShareWindow* window) = 0;
};

/// Lets the player choose between two places to share.
class WechatShareWindow : public engine::Layer
{
public:
    /// Keeps the delegate alive when it is an engine object.
    WechatShareWindow(const char* message, WechatWindowDelegate* delegate);
    ~WechatShareWindow() override;

    /// The delegate has died.
    void setIsDelegateReleased(bool released);
    /// Touches go to it later than usual. Set before it comes on stage.
    void setIsNeedAdjustPriority(bool adjust) { m_isNeedAdjustPriority = adjust; }

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;

    void onMenuPressed(engine::Object* sender);
    void clickedButtonAtAtIndex(int index);

private:
    void dressButtons(engine::Node* root);
    void addMessage(engine::Node* root, const char* message);

    WechatWindowDelegate* m_delegate;
    engine::Ref<engine::Object> m_keptDelegate;
    bool m_isNeedAdjustPriority = false;
};
