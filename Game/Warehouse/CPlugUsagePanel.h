/*
 * Declares a panel for one item id that is also an animation delegate, member assigner and
 * selector resolver, so the panel itself can be passed wherever one of those roles is needed.
 * create and the constructor take the same id. The protected steps return nothing, so fields are
 * their way to share results: two counts and a list of bases.
 */
#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/Common/BackKey/CPanel.h"

#include <vector>

/// Shows where the pieces of one plug-in are in use.
class CPlugUsagePanel : public Zentik::CPanel,
                        public engine::AnimationDelegate,
                        public engine::MemberAssigner,
                        public engine::SelectorResolver
{
public:
    static CPlugUsagePanel* create(int itemId);

    // explicit keeps an int from turning silently into a panel.
    explicit CPlugUsagePanel(int itemId);
    // override compiles only if a base destructor is virtual, so deleting through that base runs
    // this one as well.
    ~CPlugUsagePanel() override;

    bool init() override;
    void onMenuItemClose(engine::Object* sender) override;
    bool respondToBackBtn() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;
    void completedAnimationSequenceNamed(const char* name) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    // Answers any name with an empty handler, so control events get no action from this panel.
    // Menu items go through the method above instead.
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;

protected:
    void getItemCount();
    void initTitle();
    void initOnMapInfo();
    void initCombineInfo();
    void initBaseScrollView();

    int itemId;
    // Kept apart from attachedCount: 2 loose pieces and 3 on bases are held as 2 and 3, not as 5
    // and 3.
    int freeCount = 0; ///< on the map, on no base
    int attachedCount = 0;
    // One entry for each piece, not for each base: two pieces on one base take two entries. It
    // starts empty, in step with an attachedCount of 0.
    std::vector<int> baseOids; ///< of each attached piece
};
