#pragma once

#include "Game/Common/BackKey/CPanel.h"

#include <string>
#include <vector>

/// Whether a node is a T or derives from it. False for null.
template <class T> bool isA(const engine::Node* node)
{
    return dynamic_cast<const T*>(node) != nullptr;
}

/// The base of the game's panels. A touch beside the panel can close it, and the HUD learns when it shows and goes.
class CBaseLayer : public Zentik::CPanel
{
public:
    /// The name has no effect.
    explicit CBaseLayer(const std::string& name = "CBaseLayer");

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

    /// Puts the content node into the middle of the panel.
    virtual void panelCenter();
    /// The same, by the content node's anchor.
    virtual void alignToCenter();

    /// Touches beside the cover rectangles are taken, and close the panel where the configuration allows it.
    void setOutClickCloseEnabled(bool enabled);
    bool getOutClickCloseEnabled() const { return m_outClickCloseEnabled; }

    /// Finds the areas that the panel covers, from its sprites, labels and menu items.
    virtual std::vector<engine::Rect> setCoverRects();
    /// In the panel's space. Without any, they are worked out at the next touch.
    void setCoverRects(const std::vector<engine::Rect>& rects) { m_coverRects = rects; }
    const std::vector<engine::Rect>& getCoverRects() const { return m_coverRects; }

    /// The finger has moved since it came down beside the panel.
    bool getTouchedMoved() const { return m_touchMoved; }
    void setTouchedMoved(bool moved) { m_touchMoved = moved; }

protected:
    void addTouchDispatcheDelegate(float);
    void getNodeRectsRecursion(engine::Node* node, std::vector<engine::Rect>& rects);
    engine::Rect getNodeRect(engine::Node* node);

private:
    bool m_touchMoved = false;
    bool m_outClickCloseEnabled = false;
    bool m_isRegistered = false; ///< for touches beside the panel
    std::vector<engine::Rect> m_coverRects;
};
