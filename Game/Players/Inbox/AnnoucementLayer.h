#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Signal.h"
#include "Engine/Scene/Layer.h"
#include "Engine/Scroll/TableView.h"

namespace engine
{
class Event;
class Touch;
}

class AnnoucementCell;
class MessageLayer;

/// The inbox's announcements: a list, and the chosen one's page beside it.
class AnnoucementLayer : public engine::Layer,
                         public engine::TableViewDataSource,
                         public engine::TableViewDelegate,
                         public engine::has_slots
{
public:
    static AnnoucementLayer* create(MessageLayer* window);
    using engine::Layer::init;
    bool init(MessageLayer* window);

    void setVisible(bool visible) override;
    void showAnnoucement(AnnoucementCell* cell);
    void reloadAnnoucement();
    /// Takes the page away.
    void willClose();

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    engine::Size cellSizeForTable(engine::TableView* table) override;
    engine::TableViewCell* tableCellAtIndex(engine::TableView* table, unsigned index) override;
    unsigned numberOfCellsInTableView(engine::TableView* table) override;
    void tableCellTouched(engine::TableView* table, engine::TableViewCell* cell) override;

private:
    engine::Weak<MessageLayer> m_window;
    engine::Weak<engine::TableView> m_table; ///< null without announcements
    engine::Weak<engine::Node> m_page;       ///< where the web page lies
    unsigned m_chosen = 0;                   ///< the row whose page shows
};
