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

    int getId() const;
    const std::string& getName() const;
    int getRow() const;
    void setRow(int row);

    void setIconImage(const char* path);
    void startDownloadCall();
    void internetImageReady(const char* path, const char* id, const char* type);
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
    void update(float dt) override;
    void visit() override;
};
