#pragma once

#include "Engine/Input/TouchDelegate.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scroll/TableView.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <string>

namespace engine
{
class Array;
class Label;
class Menu;
class MenuItemImage;
class MenuItemSprite;
class NineSliceSprite;
class Sprite;
}

class NeighborLayer;
class PlayerData;

/// What a cell of the neighbour list is for.
enum CellType : int
{
    CellTypeAdd = 0,
    CellTypeNeighbor = 1,
    CellTypeGiftReceiver = 6
};

/// The base of the cells that show a neighbour, with what can be done for each.
class NeighborCellBase : public engine::TableViewCell,
                         public engine::MemberAssigner,
                         public engine::TouchDelegate,
                         public QMAlertWindowDelegate
{
public:
    NeighborCellBase();
    ~NeighborCellBase() override;
    bool init() override;

    /// Null in the cell that adds neighbours.
    virtual PlayerData* getNeighborData() const { return m_player.get(); }
    virtual void setNeighborData(PlayerData* player);
    virtual CellType getCellType() const { return m_cellType; }
    virtual void setCellType(CellType type) { m_cellType = type; }
    virtual engine::Label* getNameLabel() const;
    virtual void setNameLabel(engine::Label* label);
    virtual NeighborLayer* getNeighborLayer() const { return m_layer.get(); }
    virtual void setNeighborLayer(NeighborLayer* layer);
    virtual bool initWithNeighborData(PlayerData* player);

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;

    /// Remove mode: the cell shakes and has a button.
    void setRemoveButtonVisible(bool visible);
    /// The built-in neighbour must still be added.
    bool isNeedAddNpcToNeighbor() const;

    // Choosing whose farm to clean

    bool canSweep() const;
    void updateSweepingMode();
    void toggleSweeping(engine::Object* sender);

protected:
    // Tags that the cell and the bubble above it share

    static constexpr int favoriteButton = 5563;
    static constexpr int addFromTipsButton = 20170222;
    static constexpr int arrowToAvatarTag = 20170228; ///< a guide's hand

    // Building. Each step is false when the layout lacks what it needs.

    /// Loads the layout and finds the cell's body.
    virtual bool initCellBg() = 0;
    /// Asks the player first.
    virtual void removeNeighbor() = 0;
    virtual bool initNameLabel();
    virtual bool initAvatar();
    virtual bool initLevel();
    virtual bool initIslandFarmIcon();
    virtual bool initMenu();
    virtual bool initRemoveBtn();
    virtual void initOutGlow();
    virtual bool initPropertiesIcon();
    virtual std::string getNeighborName() const;
    virtual void onMenuPressed(engine::Object* sender);
    void menuBuddyIconTouch(engine::Object* sender);

    virtual void showTapTips(engine::Touch* touch);
    /// Shows the button for the sweeping choice in place of the usual one. False when the panel doesn't sweep.
    bool showSweepingButton();
    void dressButton(const char* frame, const char* caption, int tag);
    bool loadBody(const char* layout);
    /// Suggested neighbours have a frame of their own until they are added.
    void changeBackground(const char* frame);
    /// The size of the layout's body.
    static engine::Size findCellSize(const char* layout);
    void askToRemove(const std::string& question);
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    void dismiss();
    bool isTouched(engine::Node* node, engine::Touch* touch) const;

    /// The rows of the bubble that tells more. Null when they can't be built.
    engine::Array* createTipNodes();
    engine::Node* createTipAction();
    void toggleFavorite(engine::Object* sender);
    void addFromTips(engine::Object* sender);

    engine::Ref<engine::NineSliceSprite> m_backGround;
    engine::Ref<engine::Node> m_cellProperties; ///< the icons of what can be helped with
    engine::Ref<engine::Node> m_nameNode;
    engine::Ref<engine::Node> m_avatarFrame;
    engine::Ref<engine::Node> m_avatar;
    engine::Ref<engine::Sprite> m_levelSprite;
    engine::Ref<engine::Sprite> m_islandFarmSprite;
    engine::Ref<engine::Sprite> m_brushSprite;
    engine::Ref<engine::Sprite> m_drumstickSprite;
    engine::Ref<engine::Sprite> m_fertilizerSprite;
    engine::Ref<engine::Sprite> m_marketSprite;
    engine::Ref<engine::Menu> m_cellMenu;
    engine::Ref<engine::MenuItemImage> m_cellButton;
    engine::Ref<engine::MenuItemSprite> m_removeButton;
    engine::Ref<engine::MenuItemImage> m_selectButton;
    engine::Weak<engine::Node> m_cellBody;
    engine::Weak<engine::Label> m_buttonCaption;
    bool m_touchMoved = false;

private:
    engine::Ref<PlayerData> m_player;
    CellType m_cellType = CellTypeAdd;
    engine::Weak<engine::Label> m_nameLabel;
    engine::Weak<NeighborLayer> m_layer;
};
