#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <string>

namespace engine
{
class Layer;
class Sprite;
}

class CSharePanel;

/// What the two buttons of a share panel show and do.
class ISharePanelDelegate : public engine::Object
{
public:
    virtual engine::Sprite* getFirstIcon() = 0;
    virtual engine::Sprite* getSecondIcon() = 0;
    virtual std::string getFirstTips() = 0;
    virtual std::string getSecondTips() = 0;
    virtual void onFirstBtnClicked() = 0;
    virtual void onSecondBtnClicked() = 0;
    /// The panel has died.
    virtual void onCleanup() = 0;

    CSharePanel* getOwner() const { return m_owner.get(); }
    void setOwner(CSharePanel* owner) { m_owner = owner; }

private:
    engine::Weak<CSharePanel> m_owner;
};

/// Lets the player choose between two places to share.
class CSharePanel : public CBaseLayer, public engine::AnimationDelegate, public engine::has_slots
{
public:
    /// Shares a picture of the farm without a delegate. Without a parent the panel waits in the queue.
    static void show(ISharePanelDelegate* delegate, engine::Layer* parent, const char* parentName);
    CSharePanel(ISharePanelDelegate* delegate, engine::Layer* parent, const char* parentName);
    ~CSharePanel() override;
    bool init() override;

    void onEnter() override;
    void onExit() override;
    void onMenuItemClose(engine::Object* sender) override;
    bool respondToBackBtn() override;
    void completedAnimationSequenceNamed(const char* name) override;

    engine::Layer* getParentLayer() const { return m_parentLayer.get(); }
    /// Under which the farm knows the parent; empty when it doesn't.
    const std::string& getParentName() const { return m_parentName; }

    void menuCallback(engine::Object* sender);
    void onSNSLogin(bool success);

private:
    void addIcon(engine::Node* button, engine::Sprite* icon, const engine::Size& room);

    engine::Ref<ISharePanelDelegate> m_delegate;
    engine::Ref<engine::AnimationManager> m_animations;
    engine::Weak<engine::Layer> m_parentLayer;
    std::string m_parentName;
};
