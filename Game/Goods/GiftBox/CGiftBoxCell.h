/*
 * A table cell that stands for one gift, which it knows by a string id. The update with three
 * arguments ties it to a gift, to the gift box and to the id that is selected at the time, while
 * presses and loaded pictures come back through onMenuPressed and internetImageReady.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scroll/TableView.h"

#include <string>

namespace engine
{
class Object;
class Sprite;
struct Point;
}

class CGiftBoxLayerImp;
class MenuItemLabelImage;
class StoreData;

/// One gift in the gift box.
class CGiftBoxCell : public engine::TableViewCell, public engine::has_slots
{
public:
    static CGiftBoxCell* create();
    bool init() override;
    void onEnter() override;
    void onExit() override;

    using engine::TableViewCell::update;
    // The using-declaration above is needed because this overload would otherwise hide the update
    // methods of the base class.
    void update(CGiftBoxLayerImp* giftBox, const std::string& id, const std::string& selectedId);
    // Refers to the cell's own member, so copy it if the cell may be updated or freed meanwhile.
    const std::string& getStrId() const { return m_id; }
    engine::Sprite* getIcon();
    void showOutGlow(bool show);
    void playUsedAnimation(int count);
    void playFlyToBarnAnimation();
    void onMenuPressed(engine::Object* sender);
    void internetImageReady(const char* path, const char* itemId, const char* owner);

protected:
    void initWithGiftIdx(const std::string& id);
    void initGiftIcon();
    void setIcon(const char* path);
    bool initMenuButton(StoreData* gift);
    void setLabels();
    /// Over a part of the cell's width.
    void updateTitle(const std::string& text, float part);
    void initSecondFarmMark();
    void addAvatarSignIcon(bool show, int tag, const char* frame, const engine::Point& position);

private:
    /// At a part of the cell's size.
    engine::Sprite* add(const char* frame, const engine::Point& place, int tag, int z = 0);
    void addLock(MenuItemLabelImage& button);

    engine::Weak<engine::Sprite> m_background; ///< which holds all parts
    CGiftBoxLayerImp* m_giftBox = nullptr;     ///< outlives the cells in the table
    std::string m_selectedId;
    std::string m_id;
};
