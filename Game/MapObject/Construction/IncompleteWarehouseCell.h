#pragma once

#include "Engine/Scene/Node.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

namespace engine
{
class Array;
}

/// One row of posts of the warehouse's construction panel.
class IncompleteWarehouseCell : public engine::Node, public QMAlertWindowDelegate
{
public:
    /// The posts are keys of their titles.
    IncompleteWarehouseCell(engine::Array* posts, const engine::Rect& container, int firstPost,
                            const engine::Size& viewSize, const engine::Size& postSize);
    ~IncompleteWarehouseCell() override;

    void buy(engine::Object* sender);
    void invite(engine::Object* sender);
    // The post is filled.
    void purchasedSuccess(engine::Node* post, int index);
    void invitedSuccess(engine::Node* post, int index);
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
};
