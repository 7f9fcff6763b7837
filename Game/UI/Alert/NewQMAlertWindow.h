#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <map>

/// Who stands beside the text of an alert.
enum AlertCharacter
{
    AlertCharacter_1 = 1,
    AlertCharacter_2 = 2,
    AlertCharacter_3 = 3
};

/// An alert with a character, a title, and a text or a node as its content. Its delegate hears newClickedButtonAtIndex
/// with the tag of the button: 0 or 1.
class NewQMAlertWindow : public CBaseLayer, public engine::AnimationDelegate, public engine::has_slots
{
public:
    /// The caller owns the window: add it to a parent, then release it.
    static NewQMAlertWindow* create(const char* title, const char* content, QMAlertWindowDelegate* delegate,
                                    AlertCharacter character);

    using CBaseLayer::init;
    bool init(const char* title, const char* content, QMAlertWindowDelegate* delegate, AlertCharacter character);
    void initTitle(const char* text);
    void initContent(const char* text);

    /// Puts a node in place of the text.
    void changeContentNode(engine::Node* node);
    /// The same, then fills the node's children, tagged with item ids, with the items' icons.
    void changeContentNode(engine::Node* node, const std::vector<int>& itemIds);
    /// Without a picture a spinner turns in the holder.
    void addIcon(engine::Node* holder, const char* picturePath);

    void onEnter() override;
    void onExit() override;
    bool respondToBackBtn() override;
    void completedAnimationSequenceNamed(const char* name) override;
    void internetImageReady(const char* path, const char* id, const char* extra) override;

protected:
    void onMenuPressed(engine::Object* sender);

private:
    /// An area of the layout, or null.
    engine::Node* findArea(int tag) const;

    std::map<int, engine::Weak<engine::Node>> m_iconHolders; ///< by item id
    engine::Weak<QMAlertWindowDelegate> m_delegate;
    engine::Ref<engine::AnimationManager> m_animationManager;
    bool m_isClosing = false;
};
