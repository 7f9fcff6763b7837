#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scroll/ScrollView.h"
#include "Game/UI/Panel/CBaseLayer.h"

namespace engine
{
class Node;
class Object;
struct Point;
}
class CFishCell;
class StoreData;
enum SceneType : int;

/// Panel that picks the species for the next boosted catch.
class CFishingBoostSelectFishLayer : public CBaseLayer,
                                     public engine::AnimationDelegate,
                                     public engine::MemberAssigner,
                                     public engine::SelectorResolver,
                                     public engine::has_slots,
                                     public engine::ScrollViewDelegate
{
public:
    /// For a hook or a float.
    static CFishingBoostSelectFishLayer* create(StoreData* item);

    explicit CFishingBoostSelectFishLayer(StoreData* item);
    ~CFishingBoostSelectFishLayer() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    void willClose(float = 0) override;
    /// Starts the boosted cast, or forgets the boost.
    void close() override;
    void internetImageReady(const char* path, const char* name, const char* kind) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object* target, const char* name) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    void completedAnimationSequenceNamed(const char* name) override;
    void scrollViewDidScroll(engine::ScrollView* view) override;
    void scrollViewDidEndMoving(engine::ScrollView* view) override;
    void scrollViewTouchBegan(const engine::Point& point) override;
    void scrollViewTouchEnd(const engine::Point& point) override;

    void setCurrentCell(int fishId);
    /// In the middle of the strip for a negative x.
    CFishCell* getCurrCell(float x);
    void menuCallback(engine::Object* sender);

protected:
    void addIcon(const char* path, engine::Node* node);
    void updateFishName();
    void updateArrow();
    void onProductChanged(int itemId, SceneType scene);
};
