#pragma once

#include "Game/Objects/ContructableAreaBase.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <set>
#include <vector>

class Plant;

/// What a greenhouse holds.
enum GreenHouseKind : int
{
    GreenHouseOfCrops = 1,
    GreenHouseOfTrees = 2,
    GreenHouseOfBoth = 3
};

/// A building in which plots and trees grow faster. They stand between its back and its front, and can be tapped while
/// its cover is open.
class GreenHouse : public ContructableAreaBase, public QMAlertWindowDelegate
{
public:
    GreenHouse(AreaData* record, int kind);
    ~GreenHouse() override;

    // What it holds

    bool canBeContain(AreaBase* object) const;
    /// Strictly inside the walls.
    bool checkIfInsideGreenHouse(AreaBase* object);
    void getContainerPlants(std::vector<Plant*>& plants);
    /// Those whose records name this greenhouse.
    void getPlantInGreenHouse(std::set<AreaBase*>& plants);
    /// The thickness of the wall for such an object, in tiles.
    int getBoundryValue(AreaBase* object) const;
    /// True also while it is being built.
    bool checkForBoundriesCollision(AreaBase* object);
    void addPlant(Plant* plant);

    // Its two layers

    void reOrderGreenHouseObjects();
    void reorderAreaBase(AreaBase* object);
    void adjustBackToFrontParent();
    void removeBackSprite();
    void openCover();
    bool isCoverOpen() const { return m_nCoverState < 0; }
    void handlePriorityTouchEvent(engine::Touch* touch);

    /// Forgets the plants that moved along, after moving them when asked to.
    void clearMoveCache(bool move);
    bool isCachePlantsAllAvailable();
    void checkForCompleteBuilding();

    using ContructableAreaBase::setPosition;
    void setPosition(const engine::Point& position) override;
    void setVisible(bool visible) override;
    void onEnter() override;
    void onExit() override;
    using ContructableAreaBase::setObjectHighlight;
    void setObjectHighlight(bool highlight) override;
    void rotateObject() override;
    void removeFromMapArea() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    int canUseMaterial(int itemId) override;
    void useMaterial(int itemId, int count) override;
    void assembleIncompleteUI() override;
    void beginMove() override;
    void endMove() override;
    void setFlatMode(bool on) override;
    void showActivityBubble(bool show) override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

private:
    engine::Ref<engine::Node> loadLayer(const std::string& file);
    engine::Point getOffset() const;
    void showLook(int look);
    void mirrorLayers();
    void toggleCover();
    bool isPlantTouched(engine::Touch* touch);
    void placeInEditor(GameMap* map, Plant* plant, const MapPosition& far);

    int m_nKind;
    bool m_bPlantTouched = false;
    int m_nCoverState = 3; ///< -3 when open
    engine::Ref<engine::Node> m_pFrontNode;
    engine::Ref<engine::Node> m_pBackNode; ///< beside the greenhouse, in its map area
    int m_nCoverTag = 1;                   ///< the child that both show
    MapPosition m_moveStartPos;
    int m_nMoveStartFlipped = 0;
    std::vector<engine::Ref<Plant>> m_movedPlants; ///< that stood inside when a move began
};
