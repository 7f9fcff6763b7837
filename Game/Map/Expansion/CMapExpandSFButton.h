/*
 * Declares the expand button and the numbers under which scripts can attach to the unlocking
 * steps. A script's handler number goes through registerHandler into a map, where it stays under
 * its step's key until it is replaced or the button is destroyed. The camera scale is kept beside
 * it. The class joins a layer with layout-file binding, animation callbacks and the back key.
 */
#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scene/Layer.h"
#include "Engine/Script/ScriptHandler.h"
#include "Game/Common/BackKey/CActionToSysBar.h"

#include <map>
#include <string>

namespace engine
{
class Event;
class Node;
class Object;
class Touch;
}
class GameMapExpand;

/// Steps of unlocking land that a script can take over.
enum ExpandHandlerKey : int
{
    // The values run from 1 to 11 without a gap, and 0 is unused. They are map keys, so changing a
    // number detaches callers that pass it as a plain int.
    kOnExpandDialogClosed = 1,
    kIsTileCanExpand = 2,
    kOnBlinkTile = 3,
    kOnExpand = 4,
    kOnSetupTask = 5,
    kOnGetExpandTitle = 6,
    kCheckTasksCompleted = 7,
    kOnExpandCanceled = 8,
    kOnTouchEnded = 9,
    kOnShowTipsLayer = 10,
    kOnGotExpandDialog = 11
};

/// Expand button above a locked piece of land.
class CMapExpandSFButton : public engine::Layer,
                           public engine::SelectorResolver,
                           public engine::MemberAssigner,
                           public engine::AnimationDelegate,
                           public CActionToSysBar
{
public:
    // Can return null.
    static CMapExpandSFButton* create();

    CMapExpandSFButton();
    ~CMapExpandSFButton() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    bool respondToBackBtn() override;
    // This resolver, the control one and the member hook are called with names from the layout
    // file, so they work by text and a renamed item isn't caught by the compiler.
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object* target, const char* name) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    void completedAnimationSequenceNamed(const char* name) override;

    void setDelegate(GameMapExpand* land);
    /// What the button points at.
    void setCenterAreaBase(engine::Node* node);
    /// Of the camera, to go back to.
    void setOriginScale(float scale) { m_originScale = scale; }
    // operator[] creates the entry if the key is new, and reset then hands it the number. Calling
    // with (3, 57) and later (3, 60) leaves one entry under 3, last reset with 60. The key isn't
    // checked against ExpandHandlerKey, so 99 would be stored as well.
    void registerHandler(int key, int handler) { m_handlers[key].reset(handler); }
    /// Empty unless a script has one.
    std::string getExpandTitle();
    void executeScriptBlinkTile(bool on);
    // The float fits a cocos2d-x scheduled callback, which gets the elapsed time; the default
    // allows a direct call without it.
    void scheduleShowPanel(float = 0);
    void onExpandButtonPress(engine::Object* sender);

private:
    // Stays 0 until setOriginScale is called, so 0 means "not set" and is no usable camera scale.
    float m_originScale = 0;
    // Reading with operator[] would add an empty entry for a missing key; use find() to test
    // whether a script has a handler.
    std::map<int, engine::ScriptHandler> m_handlers; ///< by ExpandHandlerKey
};
