#pragma once

#include "Engine/Input/TouchDelegate.h"
#include "Engine/Scene/Node.h"
#include "Game/Farm/Map/SlideState.h"

/// The sickle, fertilizer or seed bag that follows the finger.
class SlideTool : public engine::Node, public engine::TouchDelegate
{
public:
    SlideTool(SlideState state, int seedItemId);
    ~SlideTool() override;

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

    void setTouchDownPosition(const engine::Point& position);
    void setIconPosition(const engine::Point& position);
    void resetIconPosition();
    /// The button under the point, none for none. The other fertilizer's button switches the tool.
    SlideState getTouchedArea(const engine::Point& point);
    void startAction() { m_startAction = true; }
    bool isStartAction() const { return m_startAction; }
    /// The slide has begun: only the icon in use stays.
    void hideBack();
    /// A friend's tree is fertilized for free.
    void setFertDispLabel(SlideState state, int count, bool friendTree);
    void increaseSeedCount(int count) { m_seedCount += count; }

    engine::Node* getCCBNode() const { return m_layoutNode; }
    engine::Node* getIconNode();
    engine::Node* getSuperFert();
    engine::Node* getNormalFert();
    engine::Node* getHarvestNode();
    void recurSetVisible(engine::Node* node, bool visible);

protected:
    using engine::Node::init;
    bool init(SlideState state, int seedItemId);
    void onUpdateProgress(float = 0);
    void updatePlantProgress(int progress, int target);

private:
    bool isFertilizing() const;
    engine::Node* part(int tag) const;
    void addSeedIcon();
    bool isOnIcon(const engine::Point& point);

    SlideState m_slideState;
    int m_seedItemId;
    engine::Weak<engine::Node> m_layoutNode;
    engine::Point m_touchDownPosition; ///< in the map's space
    engine::Point m_iconStartPosition;
    engine::Point m_toolStartPosition;
    engine::Weak<engine::Node> m_progressBadge;
    int m_shownProgress = -1;
    int m_shownTarget = 0;
    bool m_startAction = false;
    bool m_backHidden = false;
    int m_seedCount = 0; ///< planted in this slide
};
