#pragma once

#include "Engine/Scene/Layer.h"

#include <map>

class SeedsTableView;
class StoreData;

namespace engine
{
class Array;
class Label;
class Sprite;
}

/// Panel that slides in to pick the seed to plant. The HUD owns it, and makes room for it.
class SeedsShopLayer : public engine::Layer
{
public:
    static SeedsShopLayer* create();
    /// The HUD's, null while it has none.
    static SeedsShopLayer* find();

    bool init() override;
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

    /// Slides it in with rare or ordinary seeds, or out. The crop harvester sows all plots at once.
    void moveMenu(bool rareSeeds, bool waterMap, bool cropHarvester);
    bool getIsMenuMoved() const { return m_isMenuMoved; }
    /// Off while a seed is on its way.
    bool getIsActive() const { return m_isActive; }
    void setIsActive(bool active) { m_isActive = active; }
    const engine::Size& getTableSize() const { return m_tableSize; }
    /// How many of a rare seed the player has. 0 for all others, which are bought.
    int getRareCount(int seedId) const;

    /// The table has scrolled so far.
    void reactAtOffset(float ratio);

protected:
    /// Makes the list, or adds what the player has unlocked since.
    void initSeedsData(bool waterMap);
    void initRareSeedsData();
    void unlockSeeds();
    /// By level, then by id.
    static void sortSeeds(engine::Array* seeds);
    void addIndicator();
    void addNum();
    void setNumByIndex(int index);
    void setNumByRatio(float ratio);
    void finishedMove();

private:
    /// How far the player had come when the list was made.
    struct Progress
    {
        int level = 0;
        int developPoints = 0;
        int limitedItems = 0;

        bool hasUnlocked(const StoreData& seed) const;
    };
    static Progress currentProgress();

    SeedsTableView* table() const;
    float ratioAt(float y) const;
    void scrollTo(float ratio);

    engine::Ref<engine::Array> m_seeds;
    engine::Ref<engine::Array> m_rareSeeds;
    std::map<int, int> m_rareCounts;
    engine::Ref<engine::Array> m_shownSeeds;
    Progress m_progress;
    engine::Size m_tableSize;
    engine::Ref<engine::Sprite> m_background;
    engine::Ref<engine::Sprite> m_indicator; ///< shows and moves the place in the list
    float m_indicatorTop = 0;
    float m_indicatorBottom = 0;
    engine::Ref<engine::Sprite> m_counter;
    engine::Ref<engine::Label> m_counterText;
    bool m_isMenuMoved = false;
    bool m_isMoving = false;
    bool m_isActive = false;
    bool m_isDragging = false;
    bool m_isTouchMoved = false;
};
