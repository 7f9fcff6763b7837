/*
 * Describes a map building that is also the binder of its own layout: it receives the bubble
 * button and hands out the handler for its tap. A tap leads to a request, whose answer comes back
 * through onRequestUpdateDone(). The neighbour's dish record is static, so it can be filled while
 * no table exists.
 */
#pragma once

#include "Engine/Layout/LayoutBinding.h"
#include "Game/Houses/DishTable/CANeighborData.h"
#include "Game/Objects/Building/ConstructableBuilding.h"

#include <string>
#include <vector>

namespace engine
{
class MenuItemSprite;
class Node;
class Object;
}
namespace Zentik
{
class IDataObject;
}
class ActivityBubble;
class AreaData;
struct CollectRewardData;

/// The cook activity's table, where neighbours' dishes are eaten.
class CDishTable : public ConstructableBuilding, public engine::MemberAssigner, public engine::SelectorResolver
{
public:
    static CDishTable* create(AreaData* record);
    /// Null when the map has none.
    static CDishTable* getInstanceIfExist();
    // Never null. It points at the record itself, so a change made through it shows at once in
    // canEatNeighborDish().
    static CANeighborData* getNeighborData() { return &sm_neighborData; }

    explicit CDishTable(AreaData* record);
    ~CDishTable() override;

    bool init() override;
    void onEnter() override;
    void onTappedInNeighbor() override;
    void onTappedInHome() override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object* target, const char* name) override;

    bool canEatNeighborDish() const { return sm_neighborData.m_bCanEatNieghborDish; }
    /// The script's state of the activity, -1 without one.
    int updateStatus();
    void requestUpdate(const char* name);
    void onRequestUpdateDone(const char* name, Zentik::IDataObject* reply);
    /// Whether there was one.
    bool checkAndShowErrorMsg(Zentik::IDataObject* reply);
    void onEatNeighborDishFinished();
    void getRewarList(std::vector<CollectRewardData>& rewards);
    // Does all that a tap at home does, the request included.
    void open() { onTappedInHome(); }
    void onBubbleTouched(engine::Object* sender);
    void showNewStageTag(bool show);
    void preloadUI(float = 0);
    // The float only fits the method to scheduleOnce(); its value isn't read.
    void internalOpenUI(float = 0);

private:
    static CANeighborData sm_neighborData;
    engine::Ref<engine::MenuItemSprite> m_bubbleButton;
    // Weak because the tag is held as a child node; once that is gone, showNewStageTag() can make
    // a new one.
    engine::Weak<ActivityBubble> m_newStageTag;
};
