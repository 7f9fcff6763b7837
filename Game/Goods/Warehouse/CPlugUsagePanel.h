/*
 * Declares a panel for one item id that holds the number of free pieces, the number of attached
 * ones and the object ids of the bases they are attached to. The panel is its own helper while the
 * layout loads: it takes in the named nodes and resolves the menu selectors. It also receives
 * touches and the ends of animations itself.
 */
#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/Common/BackKey/CPanel.h"
#include "Game/UI/Panel/LayoutMembers.h"

#include <vector>

namespace engine
{
class ScrollView;
}

class AreaBase;

/// Shows where the pieces of one plug-in are in use.
class CPlugUsagePanel : public Zentik::CPanel,
                        public engine::AnimationDelegate,
                        public engine::MemberAssigner,
                        public engine::SelectorResolver
{
public:
    static CPlugUsagePanel* create(int itemId);

    explicit CPlugUsagePanel(int itemId);
    ~CPlugUsagePanel() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    void onMenuItemClose(engine::Object* sender) override;
    bool respondToBackBtn() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;
    void completedAnimationSequenceNamed(const char* name) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    // The empty handler is the answer for each name, so controls in the layout get no action from
    // this class. Menu items are resolved separately, in the method above.
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;

protected:
    void getItemCount();
    void initTitle();
    void initOnMapInfo();
    void initCombineInfo();
    void initBaseScrollView();

    int itemId;
    int freeCount = 0; ///< on the map, on no base
    int attachedCount = 0;
    std::vector<int> baseOids; ///< of each attached piece

private:
    void addCount(const char* iconNode, const char* countNode, const char* textNode, const char* text, int count);
    engine::Node* makeBaseCell(engine::Node* cellTemplate, AreaBase& base);

    // Nodes are looked up by these strings, so a name changed in the layout has to change here
    // too.
    LayoutMembers m_nodes{"textNode1",  "textNode2",  "textNode3",  "iconNode1",    "iconNode2",
                          "countNode1", "countNode2", "scrollNode", "cellTemplate", "menu"};
    engine::Ref<engine::AnimationManager> m_animations;
    // Held weakly, so this member doesn't keep the scroll view alive. Check it before use.
    engine::Weak<engine::ScrollView> m_scrollView;
    bool m_isTouching = false;
    bool m_hasMoved = false; ///< the present touch
};
