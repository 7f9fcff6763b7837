#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Game/UI/Panel/CBaseLayer.h"
#include "Game/UI/Widget/IconData.h"

namespace engine
{
class Event;
class Node;
class String;
class Touch;
}

class RewardIconNode;
class StoreData;

/// Opens a mystery box.
class MysteryBoxLayer : public CBaseLayer, public engine::has_slots, public engine::AnimationDelegate
{
public:
    MysteryBoxLayer();
    ~MysteryBoxLayer() override;
    static MysteryBoxLayer* create(int boxId);
    using CBaseLayer::init;
    bool init(int boxId);

    void completedAnimationSequenceNamed(const char* name) override;
    void internetImageReady(const char* path, const char* itemId, const char* third) override;
    bool respondToBackBtn() override;
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

protected:
    bool loadCCBI();
    void addRotateSprite();
    void addSunSprite();
    void addLight();
    void addOpenMBox();
    void setUpOpenMbox(const char* path);
    void addRewardSprite();
    void createRewardIcon();
    engine::String* createTypeStrForDesc(IconType type);
    void rewardAppear();
    void addDesc();
    void descLabelAction(engine::Node* label);
    void touchLayer();
    void RCorItemAction();
    void flyExplosion();
    void closeBox();

private:
    engine::Point getCentre() const;
    void closeAfterOpening(float);
    void reloadGiftBox();
    void creditReward();

    int m_boxId = 0;
    int m_pictureId = 0; ///< the item whose icon shows the box
    engine::Ref<StoreData> m_box;
    bool m_isAnimated = false; ///< by a layout of its own
    bool m_isOpened = false;
    bool m_isCredited = false;
    engine::Ref<engine::String> m_rewardKind;
    engine::Ref<engine::String> m_description;
    int m_rewardNum = 0;
    engine::Ref<RewardIconNode> m_rewardIcon;
    engine::Ref<engine::AnimationManager> m_animations;
    engine::Weak<engine::Node> m_boxNode; ///< shows the reward inside that layout
};
