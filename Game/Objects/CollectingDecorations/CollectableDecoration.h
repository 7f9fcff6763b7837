#pragma once

#include "Game/Objects/CollectingDecorations/CollectableDecorationData.h"
#include "Game/Objects/Decoration/Ornament.h"

#include <optional>

/// Decoration that neighbours clean and its owner collects from.
class CollectableDecoration : public Ornament, public engine::AnimationDelegate
{
public:
    explicit CollectableDecoration(AreaData* record);
    ~CollectableDecoration() override;

    void onEnter() override;
    void onExit() override;
    void rotateObject() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    bool isCanCollect() override;
    void newSetIconImage(const char* path, engine::Node* bubble) override;
    void objectAttached(AreaBase* base) override;
    void objectDetached() override;
    int getDecoState() override { return m_decorationState; }
    void AreaOnClickedInNeighbor() override;
    void AreaOnClickedAtHome() override;
    void completedAnimationSequenceNamed(const char* name) override;
    BubbleAboveArea* getBubble() override;
    /// Null when that player isn't known.
    virtual PlayerData* getCleanPlayer();

    void downlaodRewardIco();
    void initDecorationState(CollectableDecorationData* data);
    /// Only shows it.
    void setDecorationState(int state);
    /// Null plays nothing.
    void showCleanEffectPanel(bool shown, const char* sequence);
    void setAnimationVisibleFalse();

    /// False when the scripts have none.
    static bool getUpgradableDecoReward(int objectId, bool isCollect, CollectRewardData& reward);
    CollectRewardData* getDisplayedCollectedReward();
    void getRewardIsCollectedNotHelp(bool isCollect);
    void startRewardAnimationIsCollectNotHelp(bool isCollect);
    void startFlyToBarnGiftAction(bool isCollect);
    /// Something waits on it, and nobody takes it now.
    bool checkIsCanCollect();
    void setCollecting(bool collecting);
    void collectReward();
    /// Leaves alone what stands on it.
    void collectRewardWithoutChild();

    // The horn at a neighbour's

    void onHornClicked();
    /// False when the player can't help there any more.
    bool getAward();
    void sendNotifyRequest(const char* type);
    void sendRemoveRedHeartRequest();

protected:
    int m_decorationState = DecorationStateInvalid;

private:
    void showStateToVisitor(int state);
    void showReadyToCollect();
    void floatText(const char* text);
    void clean(int count, int most);
    /// Nothing for a kind that the server doesn't know.
    std::optional<std::vector<CollectRewardData>> getRewards(bool isCollect);
    void collect();
    bool explainCleanCounter();
    /// Both records of the neighbour learn of it. Nothing for those who are no close friends.
    void addFriendship(int exp);

    engine::Weak<engine::Node> m_cleanEffect; ///< lies on the picture
    engine::Ref<engine::AnimationManager> m_cleanAnimations;
    engine::Ref<PlayerData> m_cleanPlayer;
    bool m_isHornClicked = false; ///< during this visit
    bool m_isCollecting = false;
};
