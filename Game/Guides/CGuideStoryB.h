/*
 * Declares a story node that is the delegate of its own layout, its animation manager, its page
 * view and its touches, so the callbacks of all four arrive in one object. The pages come first;
 * after them the letter takes over and m_nLetterState records how far it has got. The child nodes
 * are held weakly and the scene tree keeps them alive, so they may be moved between parents while
 * the story runs.
 */
#pragma once

#include "Engine/Input/TouchDelegate.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scene/Node.h"
#include "Game/UI/Panel/LayoutMembers.h"
#include "Game/UI/Scroll/CPageScrollView.h"

namespace engine
{
class MenuItemSprite;
}

/// An opening story as a comic of three pages, from which a letter flies to the farm.
class CGuideStoryB : public engine::Node,
                     public engine::TouchDelegate,
                     public engine::SelectorResolver,
                     public engine::MemberAssigner,
                     public engine::AnimationDelegate,
                     public CPageViewDelegate,
                     public engine::ScrollViewDelegate
{
public:
    /// Null when the layout is missing.
    static CGuideStoryB* create();
    ~CGuideStoryB() override;
    bool init() override;

    void onEnter() override;
    void onExit() override;
    // Accepts every touch, so that its end is reported to ccTouchEnded as well.
    bool ccTouchBegan(engine::Touch*, engine::Event*) override { return true; }
    void ccTouchMoved(engine::Touch*, engine::Event*) override {}
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object*, const char*) override { return {}; }
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    void completedAnimationSequenceNamed(const char* name) override;
    void scrollViewDidScroll(engine::ScrollView* view) override;
    void scrollViewDidEndMoving(engine::ScrollView* view) override;
    void scrollViewAnimatedScrollEnd(engine::ScrollView* view) override;

protected:
    void onNextPage(engine::Object* sender);
    void playStoryAnimation();

    void showLetter();
    void onMoveToFarm();
    void letterShake();
    void onOpenLetter();
    void willClose(engine::Object* sender = nullptr);
    void close();

private:
    // In the order the letter passes through them. showLetter works only from InMailbox, and
    // willClose does nothing once Gone is reached.
    enum LetterState : int
    {
        InMailbox,
        Flying,
        Shaking,
        Opening,
        Open,
        Gone
    };

    void addSky();
    void addPages();
    void addPaper();
    bool addComic();
    void addTitles();
    void addNextButton();
    void makeRoomForButton();
    void play(const char* sequence, float tween = 0);
    void flyLetter(float scale);

    // The code asks for these nodes by the same strings, for example "letter" and "mailBox", so a
    // renamed entry has to be changed there and in the layout too.
    LayoutMembers m_nodes{"midRoot",   "story1",    "story2",    "story3",    "letter",
                          "story1_bk", "story2_bk", "story3_bk", "mailPaper", "mailBox"};
    engine::Weak<engine::Node> m_pBackground; ///< sky and pages
    engine::Weak<CPageScrollView> m_pPageView;
    engine::Weak<engine::MenuItemSprite> m_pNextButton;
    // A strong reference, unlike those to the nodes, because the manager is not a child of this
    // node.
    engine::Ref<engine::AnimationManager> m_pAnimationManager;
    engine::Weak<engine::Node> m_pRootNode;
    int m_nPlayedPage = 0; ///< whose sequence was started last
    // Holds a LetterState.
    int m_nLetterState = InMailbox;
};
