#pragma once

#include "Engine/Input/TouchDelegate.h"
#include "Engine/Scene/Node.h"

/// One unlocked item in the level-up panel, with its tap tip.
class LevelupUnlockCell : public engine::Node, public engine::TouchDelegate
{
public:
    /// Shows the item in a copy of the template. The owner gets the tips.
    static LevelupUnlockCell* create(engine::Node* model, int itemId, const engine::Size& size, engine::Node* owner);
    using engine::Node::init;
    bool init(engine::Node* model, int itemId, const engine::Size& size, engine::Node* owner);

    /// The star that twinkles now and then. Null when the template has none.
    engine::Node* getStar() const;

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

private:
    engine::Weak<engine::Node> m_iconHolder;
    engine::Weak<engine::Node> m_star;
    engine::Weak<engine::Node> m_owner; ///< gets the tips
    int m_itemId = 0;
};
