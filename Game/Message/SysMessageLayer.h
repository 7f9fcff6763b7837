/*
 * Declares a scene node that is also the data source and delegate of its table and a touch
 * delegate, so the table asks the same object for rows and reports taps back to it. The has_slots
 * base is there for signal connections. Outside callers drive it through the public message,
 * reward and button methods, while the icon helpers stay protected.
 */
#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Signal.h"
#include "Engine/Input/TouchDelegate.h"
#include "Engine/Scene/Node.h"
#include "Engine/Scroll/TableView.h"

#include <string>

namespace engine
{
// The declarations below use these types only through pointers, so naming them is enough and their
// headers stay out.
class Event;
class Object;
class ScrollView;
class Sprite;
class Touch;
}

// These two are in the global namespace. Declared inside engine they would be different types and
// would not match the real classes.
class MessageCell;
class MessageLayer;

/// The inbox's system messages: a list, and the chosen one with its rewards beside it.
class SysMessageLayer : public engine::Node,
                        public engine::TouchDelegate,
                        public engine::TableViewDataSource,
                        public engine::TableViewDelegate,
                        public engine::has_slots
{
public:
    // Takes the same window pointer as init, which is where the layer learns of its owner.
    static SysMessageLayer* create(MessageLayer* window);
    ~SysMessageLayer() override;
    using engine::Node::init;
    bool init(MessageLayer* window);

    engine::Size cellSizeForTable(engine::TableView* table) override;
    // The data source side: the index counts rows and is expected to stay below
    // numberOfCellsInTableView.
    engine::TableViewCell* tableCellAtIndex(engine::TableView* table, unsigned index) override;
    unsigned numberOfCellsInTableView(engine::TableView* table) override;
    void tableCellTouched(engine::TableView* table, engine::TableViewCell* cell) override;
    void scrollViewDidScroll(engine::ScrollView* view) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void onEnter() override;
    void onExit() override;
    void setVisible(bool visible) override;

    void reloadSystemMessages();
    /// Null shows a hint.
    void showMessageContent(MessageCell* cell);
    bool hasUnReadMessage();
    // The result can be null, so check it before use.
    MessageCell* getCurrentSelect();
    /// The rewards fly from the point.
    void acceptGifts(const engine::Point& point);
    void removeMsgCell(MessageCell* cell);
    void sysMsgFinished(const std::string& id);
    void onMenuPressed(engine::Object* sender);
    void internetImageReady(const char* file, const char* itemId, const char* third);

    void setAcceptButtonVisible(bool visible);
    void setHelpshiftButtonVisible(bool visible);
    void setRightArrowVisible(bool visible);
    void setLeftArrowVisible(bool visible);
    // One method covers items chosen by tag, while the four above are each tied to one control.
    void setMenuItemVisible(bool visible, int tag);

protected:
    void setGiftIcon(engine::Sprite* icon, engine::Node* holder, bool tick);
    // The tick is optional here; addTickToIcon takes an icon alone.
    void addTickToIcon(engine::Node* icon);
    void addTickForAllIcons();
    /// The tag of the reward at a point, 0 for none.
    int getTouchedGiftItemId(float x, float y);
};
