/*
 * Declares the shared frame of the login panels. The base class handles the layout, the connect
 * button and the opening and closing, while a derived class supplies the title, the texts and the
 * way to leave. init() calls the derived parts, so it must run on a fully constructed object and
 * not from this constructor.
 */
#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/UI/Panel/CBaseLayer.h"
#include "Game/UI/Panel/LayoutMembers.h"

#include <string>

class CFacebookLoginReminderController;

/// The base of the panels that lead to a log-in: a title, some texts and a button to connect.
class LoginPromptLayer : public CBaseLayer,
                         public engine::MemberAssigner,
                         public engine::SelectorResolver,
                         public engine::AnimationDelegate
{
public:
    // The members name the layout nodes that the panel can look up later.
    LoginPromptLayer(const char* layout, const LayoutMembers& members);
    bool init() override;

    void onEnter() override;
    void onExit() override;
    void onMenuItemClose(engine::Object* sender) override;
    void close() override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }
    void completedAnimationSequenceNamed(const char* name) override;

protected:
    static CFacebookLoginReminderController* controller();

    virtual std::string getTitle() const = 0;
    // Called from init() once the layout is loaded, so getNode() can be used in it.
    virtual void initTexts() = 0;
    /// Takes the panel off the farm.
    virtual void leave() = 0;
    void onMenuItemConnect(engine::Object* sender);
    engine::Node* getNode(const char* name) const { return m_nodes.get(name); }

private:
    void initTitle();
    void initMenu();
    void setMenuPriority(float);

    // Just the pointer is kept, and init() reads it after construction, so the string has to live
    // until then. A literal does.
    const char* m_layout;
    LayoutMembers m_nodes;
    // Empty until init() has loaded the layout, and tested before each use.
    engine::Ref<engine::AnimationManager> m_animations;
};
