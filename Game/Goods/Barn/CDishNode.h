#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Signal.h"

#include <string>

namespace engine
{
class Label;
class Node;
}

/// One dish in the selling pop-up: icon and number left.
class CDishNode : public engine::Object, public engine::has_slots
{
public:
    explicit CDishNode(int itemId);
    ~CDishNode() override;

    /// The node of the layout that shows the dish.
    void bindLayer(engine::Node* slot);
    /// Where its icon is.
    engine::Node* getIconHolder() const { return m_iconHolder.get(); }
    engine::Node* getDishNode() const { return m_slot.get(); }
    int getItemId() const { return m_itemId; }
    void setDishNum(int count);
    void setIconImage(const std::string& path);
    bool isTouchInside(const engine::Point& point);

    void onEnter();
    void onExit();
    void onInternetImageReady(const char* path, const char* name, const char* group);

private:
    int m_itemId;
    engine::Weak<engine::Node> m_iconHolder;
    engine::Weak<engine::Label> m_count;
    engine::Weak<engine::Node> m_slot;
};
