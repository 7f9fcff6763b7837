#pragma once

#include "Game/Objects/Plants/Plant.h"

#include <sstream>

class FertilizerUI;

/// A crop plot, from empty soil through growth to harvest. It stays the same object all the time.
class Seed : public Plant
{
public:
    explicit Seed(AreaData* record);
    ~Seed() override;

    void onEnter() override;
    void onExit() override;
    void addActiveParticleEffect() override;
    using Plant::setObjectHighlight;
    void setObjectHighlight(bool highlight) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void playSkillEffect() override;
    void stopSkillEffect() override;
    void runBobbingAnimation(bool force) override;
    void stopPowderAnimation() override;
    void playPowderAnimation() override;
    int getCurrentState() override;
    BubbleAboveArea* getBubble() override;
    void pollinate(MakerUI* hive) override;
    void onTouchMoved(const AreaItem* cell) override;
    void onTouchBegan(const AreaItem* cell) override;
    int onTouchEnded(const AreaItem* cell) override;

    // Planting. The caller has checked and takes the price.

    void applySeed(int seedId, bool isGift);
    void applySprinkle(int sprinklerId, bool fromGift);
    /// The farm may have one more.
    bool canAddSprinkler();
    virtual void removeSprinkler();
    int getSprinkleID() const;

    std::string getCurrentStateImagePath();
    /// Changes with every picture of the crop.
    int getCurrentStateCode();
    void changeState(float = 0) override;
    /// The picture of the crop, null on empty soil.
    engine::Sprite* getSeed() const { return m_seedSprite; }
    bool isSeeded() const { return m_seedSprite; }
    bool isNeedPlant() const { return !m_seedSprite; }
    /// Hardly grown.
    bool isSeed();
    bool isInWaterMap() const;
    engine::Sprite* getSoilBaseImage() { return nullptr; }

    void runSoldAnimation();
    void createStarSprite() override;
    void addSoilMask();
    void playPlowAnimation();
    void playApplyPowderAnimation();
    void setRareSeedIdAndNum(int id, int count);
    void getRareSeedIdAndNum(int& id, int& count) const;

    // Fertilizing. Amounts are parts of the growth time.

    void fertilizeNormal() override;
    void fertilizeSuper() override;
    bool isNeedFertilize() override;
    void fertilizeNeigborPlant() override;
    /// From the stock.
    void fertilizeSeed(float percent);
    /// With the fertilizer object that the map has chosen.
    void fertilizeSeed();
    void performFertilizeSeed();
    void ripening(float percent);
    void afterFertilize(float = 0);
    void changePercentageAndState(float = 0);
    void playFertilizingAnimation() override;

    // Harvest

    void harvest() override;
    bool isNeedHarvest();
    /// It waits behind a progress bar.
    bool isHarvestQueued() const { return m_bQueued; }
    /// Leaves the numbers as they are without frugal powder on the plot.
    void harvestRareSeed(int& rareId, int& rareCount, int& skillId);
    void queue(engine::Dictionary* parameters, bool skipBar);
    void preInput(engine::Object* parameters);
    void postInput(engine::Object* parameters);
    void preHarvestCrop();
    /// Brings in what is ripe, before the plot goes.
    void harvestForSale();
    void harvestCrop();
    void runHarvestAnimation(float = 0);
    void harvestRandomDrop(float = 0);
    void performDuzovazereHarvest();
    void harvestNeighbourCrop();

protected:
    void removeGrowthSprite();
    void removePlowAnimation();
    void removeBobbingSprite(engine::Node* sprite);

    bool m_bQueued = false;
    std::string m_strImagePath;
    int m_nStateCode = -1;
    int m_nPendingGrowSteps = 0;
    engine::Ref<engine::Sprite> m_seedSprite;
    engine::Ref<engine::Sprite> m_starSprite;
    engine::Ref<engine::Sprite> m_sprinklerSprite;
    int m_nProductId = 0;
    int m_nCropItemId = 0;
    int m_nRareSeedId = -1;
    int m_nRareSeedNum = 0;
    bool usingProcessBar = true;
    bool m_bGreenHouseTouch = false;
    bool m_bGreenHouseOpenAtTouch = false;
    float m_fFertilizePercent = 0;
    bool statusOK = true; ///< false between the harvest's action and the harvest
    std::ostringstream m_trace;

private:
    void showCrop();
    void placeCrop(engine::Sprite* crop) const;
    void growInto(const std::string& path);
    void showSoil(const char* picture);
    void showSprinkler(const std::string& path);
    static bool isUnderOpenCover(const AreaItem* cell);
    int onTapped();
    int onNeighborTapped();

    void startFertilizing(float percent);
    void useUp(FertilizerUI* fertilizer);

    void trace(const char* step);
    engine::Dictionary* makeHarvestParameters();
    void storeCrop();
    void showRareSeed();
    void removeCrop();
    void becomeSoil();
};
