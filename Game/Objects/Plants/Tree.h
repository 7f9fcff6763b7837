#pragma once

#include "Game/Objects/Plants/Plant.h"

class FertilizerUI;

/// A fruit tree, which ripens, is harvested and grows again.
class Tree : public Plant
{
public:
    static Tree* create(AreaData* record);
    explicit Tree(AreaData* record);
    ~Tree() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    using Plant::setPosition;
    void setPosition(const engine::Point& position) override;
    void setVisible(bool visible) override;
    void objectMoved(bool force) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    using AreaBase::isAreaBaseTouched;
    bool isAreaBaseTouched(const engine::Point& point) override;
    int getCurrentState() override;
    void harvest() override;
    void pollinate(MakerUI* hive) override;
    bool getIsNeedBobbing() override;
    void showRegisterFx() override;
    bool readyToRemoveForLimitedItem() override;
    bool ifNeedLimitDurationByNewInstance() const override;
    engine::Point getMachineInputScreenPositon(int index) override;
    engine::Point getMachineOutputScreenPosition() override;

    void changeState(float = 0) override;
    virtual void preHarvestTree(float);
    /// A harvest is under way.
    virtual bool isHarvested() { return m_bHarvested; }
    virtual void setHarvested(bool harvested) { m_bHarvested = harvested; }
    virtual void scheduleChangeState();
    virtual void collectProductAction(engine::Dictionary* parameters, int count);
    virtual bool initBaseSprite();
    virtual bool initTreeShadow();
    virtual void onTouchedInNeighbor(engine::Touch* touch, engine::Event* event);
    virtual void onTouchedAtHome(engine::Touch* touch, engine::Event* event);

    // Growth. Amounts are parts of the growth time.

    void ripening(float percent);
    void waterTree(float percent);
    /// With the can that the map has chosen.
    void waterTree();
    void playFertilizingAnimation() override;
    void changePercentageAndState(float = 0);
    void grow(float = 0);
    void dealSpecialEvent();

    // Harvest

    /// A text with a count.
    void preHarvestTree(engine::Object* count);
    void preHarvestTreeWithNum(int count);
    void harvestTree(int count);
    /// The fruit is the player's, and the tree grows again. That is seen a little later.
    void gather(int count);
    void showHarvest();
    void runHarvestAnimation(float = 0);
    void harvestRandomDrop(float = 0);
    void performDuzovazerePick();
    void queue(engine::Dictionary* parameters, bool skipBar);
    void preInput(engine::Object* parameters);
    void postInput(engine::Object* parameters);

    // Look

    std::string getCurrentStateImagePath();
    void createStarSprite() override;
    void adjustTreeShadow();
    int dynamicZOrder();
    /// The two boxes of the flat mode.
    void setTreeOutFlatOutlineVisible(bool box, bool spacingBox);
    void addGlowEffect();
    void removeGlowEffect();
    void runFireAnimation() {}
    /// Not a child of the tree. May be null.
    engine::Sprite* getShadowSprite() const;

protected:
    engine::Sprite* createBaseSprite();
    void initStarSprite();

    float m_fWaterPercent = 0;
    bool m_bHarvestQueued = false;
    engine::Ref<engine::Sprite> m_pShadowSprite; ///< in the shadow layer of the map
    engine::Ref<engine::Sprite> m_pStarSprite;
    bool m_bHarvested = false;
    std::string m_currentImagePath;
    int m_pendingGrowSteps = 0;

private:
    void explainWoodTrees();
    void useUp(FertilizerUI* can);
};
