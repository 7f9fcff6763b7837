#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Script/ScriptHandler.h"
#include "Game/UI/Panel/CBaseLayer.h"

class QMCheckWindow;

namespace engine
{
class Label;
class MenuItem;
class MenuItemSprite;
class MenuItemToggle;
}

/// Hears the button and the box of a check window.
class QMCheckWindowDelegate
{
public:
    virtual ~QMCheckWindowDelegate() = default;

    /// 0 is the button, 1 the close button, the back key or a touch beside the panel.
    virtual void clickedButtonAtIndex(int index, QMCheckWindow* window, bool ticked) = 0;
};

/// Calls a script function with the button and the box.
class QMCheckWindowLuaDelegate : public engine::Object, public QMCheckWindowDelegate
{
public:
    explicit QMCheckWindowLuaDelegate(int handler) { m_handler.reset(handler); }

    void clickedButtonAtIndex(int index, QMCheckWindow* window, bool ticked) override;

private:
    engine::ScriptHandler m_handler;
};

/// A confirmation with a box for not asking again.
class QMCheckWindow : public CBaseLayer, public engine::AnimationDelegate
{
public:
    /// Puts it over the running scene.
    static QMCheckWindow* Show(int tag, const char* content, QMCheckWindowDelegate* delegate, const char* title,
                               const char* checkText, const char* caption);
    /// For scripts, which add it themselves.
    static QMCheckWindow* create(int tag, const char* content, int handler, const char* title, const char* checkText,
                                 const char* caption);

    /// A delegate that is an Object is retained.
    QMCheckWindow(const char* content, QMCheckWindowDelegate* delegate, const char* title, const char* checkText,
                  const char* caption);
    ~QMCheckWindow() override;

    void hideCheckUI();
    engine::Label* getMsgLabel() const;

    void close() override;
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    bool respondToBackBtn() override;
    void completedAnimationSequenceNamed(const char* name) override;

protected:
    /// Tells the delegate and closes. Nothing happens while it closes already.
    virtual void clickedButtonAtAtIndex(int index);
    void onMenuPressed(engine::Object* sender);
    void setUI();

private:
    engine::Ref<QMCheckWindowDelegate> m_delegate;
    engine::Ref<engine::AnimationManager> m_animationManager;
    engine::Ref<engine::AnimationManager> m_characterManager;
    engine::Weak<engine::MenuItemSprite> m_okButton;
    engine::Weak<engine::MenuItem> m_closeButton;
    engine::Weak<engine::MenuItemToggle> m_checkBox;
    engine::Weak<engine::Label> m_message;
    engine::Weak<engine::Label> m_checkText;
    engine::Weak<engine::Node> m_characterHolder;
    bool m_isClosing = false;
};
