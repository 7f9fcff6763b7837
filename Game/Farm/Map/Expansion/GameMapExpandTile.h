#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Scene/Node.h"

#include <vector>

namespace engine
{
class Sprite;
}
class AreaBase;
class GameMapExpandFeatureBinding;
class MapAreaBase;
class MapTileController;
struct MapPosition;

/// A piece of land that the player unlocks as a whole. Until then covered ground with a board and some grass.
class GameMapExpandTile : public engine::Node, public engine::AnimationDelegate
{
public:
    GameMapExpandTile();
    ~GameMapExpandTile() override;

    virtual void initTile();
    virtual void initAnimationPlants();
    void completedAnimationSequenceNamed(const char* name) override;
    virtual MapPosition getWoodPanelMapPosition();
    /// Null: the tile draws nothing.
    virtual MapAreaBase* getParentArea();
    virtual engine::Point randPosInTile();
    virtual void runAfterExpandAnim();

    void update(float dt) override;
    void refresh() override;
    void onExit() override;

    /// Unlocks the land and tells the server at once. The animation follows.
    void expand();
    bool isRunningExpand() const { return m_isRunningExpand; }
    int getID() const { return m_id; }
    void setID(int id) { m_id = id; }
    bool isUnlocked() const { return m_isUnlocked; }
    void setUnlocked(bool unlocked) { m_isUnlocked = unlocked; }
    /// The feature that lives on the land. Not owned.
    void setFeatureDelegate(GameMapExpandFeatureBinding* binding) { m_feature = binding; }
    bool isSpecial() const { return m_isSpecial; }
    void setSpecial(bool special);

    /// The first object on the land that is no tree.
    AreaBase* getContainAreaBase();
    AreaBase* getSpecifyAreaBase(int itemId);
    /// The world's points, (0, 0) without one.
    engine::Point getContainAreaBasePosition();
    engine::Point getWoodPanelPosition();
    void showWoodBoard();
    engine::Node* getWoodPanel();
    void setWoodBoardVisble(bool visible);
    void setTransparent(bool transparent);
    void showWaitExpandArrow();
    void hideWaitExpandArrow();
    void blink(bool on);

protected:
    static MapTileController* getController();
    /// The corner of the land with the smallest coordinates.
    MapPosition getOriginCell();
    void addGround(engine::Sprite* ground);

    int m_id = 0; ///< in the MapTileController
    bool m_isRunningExpand = false;
    bool m_isUnlocked = false;
    bool m_isTransparent = false;
    int m_width = 8; ///< in units of 4 tiles
    int m_depth = 6;
    bool m_isBlinking = false;
    bool m_isSpecial = false;
    float m_blinkTime = 0;

private:
    template <class Test> AreaBase* findObject(const Test& isWanted);
    void rockPlants();
    void removePlants();
    void runExpandAnim();
    void addBurst(const char* picture, int count, int tag);

    std::vector<engine::Weak<engine::Node>> m_grass;             ///< in the area
    std::vector<engine::Ref<engine::AnimationManager>> m_plants; ///< each moves once in the wind
    size_t m_nextPlant = 0;
    int m_lastRock = 0; ///< milliseconds
    engine::Weak<engine::Node> m_board;
    GameMapExpandFeatureBinding* m_feature = nullptr;
    engine::Ref<engine::AnimationManager> m_expandAnimation;
    engine::Weak<engine::Node> m_expandNode;
    engine::Weak<engine::Sprite> m_ground;
};
