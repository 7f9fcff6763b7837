#pragma once

#include "Engine/Scene/Layer.h"

namespace engine
{
class Array;
}

/// Panel that slides in to pick the seed to plant. The HUD owns it, and makes room for it.
class SeedsShopLayer : public engine::Layer
{
public:
    static SeedsShopLayer* create();

    SeedsShopLayer();
    ~SeedsShopLayer() override;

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

    /// The table has scrolled so far.
    void reactAtOffset(float ratio);

protected:
    void initSeedsData(bool waterMap);
    void initRareSeedsData();
    /// Adds what the player has unlocked since.
    void unlockSeeds();
    void sortSeeds(engine::Array* seeds);
    void addIndicator();
    void addNum();
    void setNumByIndex(int index);
    void setNumByRatio(float ratio);
    void finishedMove();

    engine::Ref<engine::Array> m_seeds;
    engine::Ref<engine::Array> m_rareSeeds;
    engine::Size m_tableSize;
    bool m_isMenuMoved = false;
    bool m_isMoving = false;
    bool m_isActive = false;
};
