/*
 * Declares a touchable layer that stands over a piece of land, takes its nodes and callbacks from
 * a layout by name, and leads to the dialog for expanding that land. The owner hands it the land,
 * the node to point at, the camera scale and the script handlers through the public setters. The
 * handlers sit in one object that the dialog shares, while the land, the target and the panel are
 * held weakly and stay owned elsewhere.
 */
#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scene/Layer.h"
#include "Game/Common/BackKey/CActionToSysBar.h"
#include "Game/Farm/Map/Expansion/ExpandHandlers.h"

#include <memory>
#include <string>

namespace engine
{
class Event;
class Node;
class Object;
class Touch;
}
class GameMapExpand;

/// Expand button above a locked piece of land.
class CMapExpandSFButton : public engine::Layer,
                           public engine::SelectorResolver,
                           public engine::MemberAssigner,
                           public engine::AnimationDelegate,
                           public CActionToSysBar
{
public:
    static CMapExpandSFButton* create();

    CMapExpandSFButton();
    ~CMapExpandSFButton() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    bool respondToBackBtn() override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object* target, const char* name) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    void completedAnimationSequenceNamed(const char* name) override;

    void setDelegate(GameMapExpand* land);
    /// What the button points at.
    void setCenterAreaBase(engine::Node* node);
    /// Of the camera, to go back to.
    void setOriginScale(float scale) { m_originScale = scale; }
    // Writes into the set that the dialog shares, so a handler replaced here is replaced there
    // too. There is no null check: m_handlers has to exist before the first call.
    void registerHandler(int key, int handler) { m_handlers->set(key, handler); }
    /// Empty unless a script has one.
    std::string getExpandTitle();
    void executeScriptBlinkTile(bool on);
    void scheduleShowPanel(float = 0);
    void onExpandButtonPress(engine::Object* sender);

private:
    void showDialog();

    // Weak, so this button doesn't keep the land alive; test it before use.
    engine::Weak<GameMapExpand> m_land;
    engine::Weak<engine::Node> m_target;
    float m_originScale = 0; ///< 0 when the camera needn't go back
    engine::Weak<engine::Node> m_panel;
    engine::Ref<engine::AnimationManager> m_animations;
    std::shared_ptr<ExpandHandlers> m_handlers; ///< which the dialog shares
};
