#pragma once

#include "Engine/Base/Signal.h"
#include "Game/Objects/AreaBase.h"

namespace engine
{
class Dictionary;
}
struct AreaItem;
class BubbleAboveArea;
class GameMap;
class GreenHouse;
class HUDLayer;
class MakerUI;
class PlayerData;

/// What crops and fruit trees answer to getCurrentState().
enum PlantState : int
{
    PlantStateGrowing = 1,
    PlantStateRipe = 4,
    PlantStatePollinated = 5 ///< and ripe
};

/// What a tap on a plot begins.
enum PlotTouch : int
{
    PlotTouchNothing = -1,
    PlotTouchHarvests = 0,
    PlotTouchFertilizes = 1
};

/// How the player can still help a neighbour, as the HUD answers it.
enum NeighborHelp : int
{
    NeighborHelpUsedUp = 0,
    NeighborHelpFree = 1,
    NeighborHelpWithOwnItems = 2
};

/// The base of everything that grows by server time and is harvested. It owns no timer: each question about its growth
/// is answered from the record and the server's clock.
class Plant : public AreaBase, public engine::has_slots
{
public:
    /// The item of a plot without a crop.
    static constexpr int emptySoil = 1;
    /// How much a plant grows by the player's own fertilizers and watering cans.
    static constexpr float normalPart = 0.25f;
    static constexpr float superPart = 1;

    explicit Plant(AreaData* record);
    ~Plant() override;

    /// The player's free help on a neighbour's farm.
    virtual void fertilizeNeigborPlant();
    /// Help with an item of the player's own.
    virtual void fertilizeNeigborPlantWithItem(bool normal, float percent);
    virtual void playFertilizingAnimation() {}
    /// On a neighbour's farm it marks what has been helped.
    virtual void createStarSprite() {}
    virtual void pollinate(MakerUI* hive);
    virtual int getCurrentState() = 0;
    /// Subclasses harvest, and call this.
    virtual void harvest();
    /// Made at the first call.
    virtual BubbleAboveArea* getBubble();
    virtual void fertilizeNormal();
    virtual void fertilizeSuper();
    virtual bool isNeedFertilize();

    // Growth. Amounts are parts of the growth time.

    /// The picture follows when changeState() is called.
    void growByPercent(float percent);
    /// Shows how far it has grown. Plants call it now and then until they are ripe.
    virtual void changeState(float = 0) = 0;
    /// The next picture comes after so many seconds.
    void showGrowthAfter(float seconds);

    // For plants that get their touches from the map, with the cell

    virtual void onTouchMoved(const AreaItem* cell);
    virtual void onTouchBegan(const AreaItem* cell);
    /// Answers a PlotTouch.
    virtual int onTouchEnded(const AreaItem* cell);

    /// The world's point at which the status panel stands.
    virtual engine::Point getStatusPosition();

    int remainingProcessingTime() override;
    int remainingProcessingTimeInPercentage() override;
    int remainingLimitedProcessingTimeInPercentage() override;
    using AreaBase::setObjectHighlight;
    void setObjectHighlight(bool highlight) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    int canUseMaterial(int itemId) override;

    /// What the last question about its growth found.
    bool isMatured() const { return m_bMatured; }
    /// Harvested, and not planted again.
    bool isSlideHarvesting() const { return m_bSlideHarvesting; }
    using AreaBase::randomDrop;
    void randomDrop(int itemId, int collectId, int spriteValue);
    void cleanBubble();
    void AreaOnClicked(engine::Object* sender);
    void addWebParamsIfInGreenHouse(engine::Dictionary* parameters);
    /// There is a picture of the product.
    bool check();
    void animateNeighborActivityRewards();
    void cleanNeighborFertilizeData();
    void addCleanPlayerImage(PlayerData* player);

    bool m_bHarvesting = false;
    bool m_bBeeTargeted = false; ///< bees are on their way
    engine::Weak<GreenHouse> m_pGreenHouse;

protected:
    static bool isSamePart(float a, float b);
    /// Of the farm on which it stands. Both may be null.
    GameMap* getGameMap();
    HUDLayer* getHUD();
    /// What a harvest gives, 0 for nothing.
    int getProductId() const;
    static void askForNormalMap();
    /// At home: the neighbour who has helped.
    void showHelper();
    /// A watering can pours over the plant.
    void showWateringCan();
    /// Drops of fertilizer fall on it.
    void showFertilizerDrops(bool isSmall);
    /// What the player may find while he works on the plant.
    void rollForDrop(int producer, int product);

    bool m_bMatured = false;
    bool m_bSlideHarvesting = false;
    engine::Ref<BubbleAboveArea> m_pBubble;

private:
    void showHelp(float percent, const char* eventProperties);
};
