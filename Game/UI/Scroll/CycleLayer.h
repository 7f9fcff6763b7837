#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scene/Layer.h"

#include <string>

class StoreData;

namespace engine
{
class Array;
}

/// One item of the endless strip with its icon.
class CycleCell : public engine::Node, public engine::has_slots
{
public:
    CycleCell(StoreData* item, const engine::Size& size);
    CycleCell(int id, const std::string& name, const engine::Size& size);
    /// An empty cell.
    CycleCell(engine::Array* items, const engine::Size& size);

    int getId() const { return m_id; }
    const std::string& getName() const { return m_name; }
    /// Its place among the items.
    int getRow() const { return m_row; }
    void setRow(int row) { m_row = row; }

    void setIconImage(const char* path);
    void startDownloadCall();
    void internetImageReady(const char* path, const char* id, const char* type);

private:
    int m_id = 0;
    int m_row = 0;
    std::string m_name;
};

/// An endless strip of catalogue items, which the player drags sideways. It stands still when all items fit.
class CycleLayer : public engine::Layer
{
public:
    /// The items are StoreData; the rectangle is in the world.
    CycleLayer(engine::Array* items, const engine::Rect& clipping, const engine::Size& cellSize);
    ~CycleLayer() override;

    void refreshLayer(engine::Array* items);
    StoreData* getDataWithId(int id);

    void registerWithTouchDispatcher() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;
    void update(float dt) override;
    void visit() override;

private:
    void fill(engine::Layer* strip);
    void checkStillness(float);
    float getStripWidth() const;

    engine::Rect m_clipping; ///< in the world
    engine::Size m_cellSize;
    engine::Ref<engine::Array> m_items;
    // The row twice, side by side: one of them always fills the gap that the other leaves.
    engine::Ref<engine::Layer> m_strip;
    engine::Ref<engine::Layer> m_copy;
    engine::Point m_touchPoint;
    float m_checkedX = 0; ///< of the finger, at the last check whether it still moves
    float m_way = 0;      ///< of the finger since the last frame
    float m_velocity = 0; ///< points a frame
    bool m_isGliding = false;
    bool m_isStatic = true; ///< all items fit
};
