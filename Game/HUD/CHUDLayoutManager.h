#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Object.h"

#include <vector>

namespace engine
{
class Node;
}
class HUDLayer;

/// One placed icon of the HUD.
struct HUDItem
{
    int order = 0; ///< smaller ones come first
    engine::Weak<engine::Node> node;

    bool operator<(const HUDItem& other) const { return order < other.order; }
};

/// Places the icons beside the experience bar in rows, by order. Scripts add icons of their own.
class CHUDLayoutManager : public engine::Object
{
public:
    explicit CHUDLayoutManager(HUDLayer* hud);
    ~CHUDLayoutManager() override;

    /// Reads where the icons go, once. False while the button that tells it is missing.
    virtual bool updateLayerInfo();

    /// Icons of equal order keep the order in which they came. False for null and for a node that is held already.
    bool addHUDItem(engine::Node* node, int order);
    /// False for a node that isn't held.
    bool removeHUDItem(engine::Node* node);
    /// Places all icons.
    void layout();
    /// Forgets all icons; they stay where they are.
    void clear();
    const std::vector<HUDItem>& getHudItems() const { return hudItems; }

protected:
    float getIndent() const;
    float getShift() const;

    std::vector<HUDItem> hudItems;
    HUDLayer* hud;
    engine::Point origin; ///< of the first cell, in the world
    engine::Size cellSize;
    float rowWidth = 0;
    bool layoutReady = false; ///< the place was read
    int columns = 0;          ///< 0 is one endless row
    bool rowsUpward = false;
    bool stopActions = false; ///< of a node before it is placed
};
