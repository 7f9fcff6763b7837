#pragma once

#include "Engine/Scene/Node.h"
#include "Game/Objects/Construction/MaterialCard.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

/// One worker's post of the warehouse's construction panel, and the ways to fill it.
class IncompleteWarehouseCell : public engine::Node, public QMAlertWindowDelegate
{
public:
    /// The title's key, and the place among the posts whose state the panel keeps.
    IncompleteWarehouseCell(const char* title, size_t post);

    void buy(engine::Object* sender);
    void invite(engine::Object* sender);
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

private:
    void addButtons();
    /// The post is filled.
    void showWorker();

    MaterialCard m_card;
    size_t m_post;
    bool m_isPurchaseConfirmed = false;
};
