/*
 * Declares the panel for a catch, a layer that can also be the delegate of an animation manager,
 * so that the end of a named sequence comes back to it in completedAnimationSequenceNamed. It
 * holds the fish and the animation manager by strong references, and the icons and record labels
 * by weak ones. The reward is kept as a type, an id and a count.
 */
#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Game/UI/Panel/CBaseLayer.h"

namespace engine
{
class Label;
class Node;
class Sprite;
}
class CFish;
class IconNode;

/// Panel that shows a catch, its records and its special reward.
class CFishingRewardLayer : public CBaseLayer, public engine::AnimationDelegate
{
public:
    /// Null without a catch.
    static CFishingRewardLayer* create();

    CFishingRewardLayer();
    ~CFishingRewardLayer() override;
    bool init() override;

    void onMenuItemClose(engine::Object* sender) override;
    bool respondToBackBtn() override;
    void completedAnimationSequenceNamed(const char* name) override;

private:
    void addCatchInfo();
    engine::Label* addRecordMark(int area);
    void addWeightStars(engine::Node* area, int level);
    void addFishImage();
    void stampCatch(engine::Sprite* picture);
    void readSpecialReward();
    void addSpecialReward();
    void addRotatingStar();
    void addNewSign();
    void stampRecords();
    /// Fades and shrinks the node onto its place.
    void stamp(engine::Node* node, float delay, float rotation, float startScale);
    void playStampSound();
    // The defaulted float fits a callback that passes one, and still lets the method be called
    // without arguments.
    void flyFish(float = 0);
    void flySpecialReward();
    void openNext();
    void playClosing(float = 0);
    engine::Node* getTitlePart(int tag) const;
    engine::Node* getInfoPart(int tag) const;

    engine::Ref<CFish> m_fish;
    engine::Ref<engine::AnimationManager> m_animations;
    // Weak, so this pointer does not keep the icon alive once it leaves its parent; test it before
    // use.
    engine::Weak<IconNode> m_fishIcon;
    engine::Weak<IconNode> m_rewardIcon;
    engine::Weak<engine::Label> m_tapRecord;
    engine::Weak<engine::Label> m_weightRecord;
    int m_rewardType = 0; ///< QMUtils::StoreItemType; 0 for no reward
    int m_rewardItemId = 0;
    int m_rewardCount = 0;
    bool m_areSheetsLoaded = false;
    bool m_isLeaving = false;
};
