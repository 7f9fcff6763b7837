/*
 * Declares the keypad panel for gift codes, which is at once the owner of its layout, the delegate
 * of its animations and alerts, and a listener for the server's answer. The layout fills m_nodes
 * during init, typing changes m_code, and gotResponse or the end of the closing animation removes
 * the panel.
 */
#pragma once

#include "Engine/Base/Callback.h"
#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scene/Layer.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Panel/LayoutMembers.h"

#include <string>

namespace engine
{
class Node;
class Object;
}

class QMAlertWindow;

/// The keypad for gift codes.
class GiftPackageLayer : public engine::Layer,
                         public engine::MemberAssigner,
                         public engine::SelectorResolver,
                         public engine::AnimationDelegate,
                         public QMAlertWindowDelegate,
                         public engine::has_slots
{
public:
    static GiftPackageLayer* create();
    ~GiftPackageLayer() override;
    bool init() override;

    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object* target, const char* name) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    void completedAnimationSequenceNamed(const char* name) override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    void onEnter() override;
    void onExit() override;

    // Call it before the panel can close: the flag chooses between popping the node queue and
    // closing through the game scene.
    void setInNodeQueue(bool inQueue) { m_inNodeQueue = inQueue; }
    void gotResponse(const std::string& key);
    // Accepts exactly these two spellings, so "Ok" counts as a refusal. RequestGiftPackage uses
    // the same test, which keeps the crediting of the reward and the panel's reaction in step.
    static bool isAccepted(const std::string& key) { return key == "ok" || key == "OK"; }
    /// The overlay that waits for the answer.
    static void removeLoading();
    void willClose() {}
    void close() {}

protected:
    void addLabelToKeyBoard();
    void addTitle();
    void addSubTitle();
    void addNumberToUI(int index, const char* text);
    void removeNumberFromUI();
    void onMenuPressed(engine::Object* sender);
    void onDeleteBtnClicked(engine::Object* sender);
    void onCommitBtnClicked(engine::Object* sender);
    void onCloseBtnClicked(engine::Object* sender);

private:
    void updateCommitKey();
    void showMessage(const std::string& text);
    /// Where a digit of the code shows.
    engine::Node* getSlot(int index) const;

    // getSlot and addLabelToKeyBoard build some of these names from a number, such as
    // "SpriteExchangeCode" and 4, so a renamed or renumbered entry must be changed there too.
    LayoutMembers m_nodes{
        "keyMenuItem0",         "keyMenuItem1",         "keyMenuItem2",         "keyMenuItem3",
        "keyMenuItem4",         "keyMenuItem5",         "keyMenuItem6",         "keyMenuItem7",
        "keyMenuItem8",         "keyMenuItem9",         "deleteMenuItem",       "CommitMenuItem",
        "SpriteExchangeCode0",  "SpriteExchangeCode1",  "SpriteExchangeCode2",  "SpriteExchangeCode3",
        "SpriteExchangeCode4",  "SpriteExchangeCode5",  "SpriteExchangeCode6",  "SpriteExchangeCode7",
        "SpriteExchangeCode8",  "SpriteExchangeCode9",  "SpriteExchangeCode10", "SpriteExchangeCode11",
        "SpriteExchangeCode12", "SpriteExchangeCode13", "SpriteExchangeCode14", "titleNode",
        "subTitleNode"};
    // Set while init loads the layout; onEnter and onExit use it without a check, so they rely on
    // init having succeeded.
    engine::Ref<engine::AnimationManager> m_animations;
    // Holds digits only, at most fifteen. Its length also tells which slot is written or cleared
    // next.
    std::string m_code;
    bool m_inNodeQueue = false;
};
