#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Scene/Node.h"

#include <string>

namespace engine
{
class Label;
class Sprite;
class Touch;
}
class CFishConfig;
class CFishHistory;
class CFishingAchievementLayer;
class IconNode;

/// Places on a species' card beside which tips appear.
enum FISH_TIP_TYPE : int
{
    FISH_TIP_HOOK = 0,
    FISH_TIP_CAUGHT = 2,
    FISH_TIP_BEST_CATCH = 3,
    FISH_TIP_BIGGEST_CATCH = 4
};

/// One species' card in the fishing book: its picture, hook and records, or the reward for having all stars.
class CFishingAchievementCell : public engine::Node
{
public:
    /// Takes the card's nodes over.
    static CFishingAchievementCell* create(engine::Node* card, CFishingAchievementLayer* book);

    CFishingAchievementCell();
    ~CFishingAchievementCell() override;
    using engine::Node::init;
    bool init(engine::Node* card, CFishingAchievementLayer* book);

    void setFishConfig(CFishConfig* config, bool animate);
    CFishConfig* getFishConfig() const;
    void clearCell();
    /// -1 elsewhere, 0 the hook, 1 the records.
    int touchInCell(engine::Touch* touch);
    /// In the world.
    engine::Point getTipDisplayPos(FISH_TIP_TYPE type);
    bool hasGotReward();
    /// Turns the picture to the reward, or back to the fish.
    void fishPanelStartTurn(bool back);
    void getReward(engine::Object* sender);

protected:
    void fishPanelMiddleTurn();
    void fishPanelEndTurn();

private:
    struct Record;

    engine::Node* getPart(int part) const;
    /// Null for a species that was never caught.
    CFishHistory* getHistory() const;
    void addFish();
    void paintFish(engine::Sprite* picture);
    void addHook();
    void addRecords(bool animate);
    void addRecord(const Record& record);
    void addStars(engine::Node* area, int level, bool animate);
    void addRewardView();
    void removeRewardView(float);
    void addBack();
    void turn(float delay, float seconds, float scale, void (CFishingAchievementCell::*done)());

    engine::Weak<engine::Node> m_card;
    engine::Weak<CFishingAchievementLayer> m_book;
    engine::Ref<CFishConfig> m_fish;
    engine::Weak<engine::Label> m_name;
    engine::Weak<IconNode> m_icon;
    engine::Weak<engine::Node> m_back; ///< of the picture, with the reward; made when it is first seen
    bool m_isTurning = false;
    bool m_isFrontShown = true;
};
