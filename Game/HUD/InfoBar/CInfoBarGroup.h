#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scene/Node.h"
#include "Game/Common/BackKey/CActionToSysBar.h"
#include "Game/Common/USER_PROPERTY_TYPE.h"
#include "Game/HUD/InfoBar/CDropdownInfobarsData.h"
#include "Game/UI/Menu/CDropdownMenu.h"

#include <deque>
#include <map>
#include <vector>

class CInfoBar;
class HUDLayer;

namespace engine
{
class Menu;
class MenuItemSprite;
}

/// Several counters in one slot, the others in a dropdown list. A counter that changes comes forward, and before the
/// open panel.
class CInfoBarGroup : public engine::Node,
                      public CDropdownMenuDelegate,
                      public engine::has_slots,
                      public CActionToSysBar
{
public:
    static constexpr float __fInfobarGroupScale = 0.7f; ///< the usual scale of the bars

    static CInfoBarGroup* create(float scale, int opacity);

    CInfoBarGroup();
    ~CInfoBarGroup() override;

    void setBarScaleX(float scale) { barScaleX = scale; }
    void setBarOpacity(int opacity) { barOpacity = opacity; }
    /// Hears when the list opens.
    void setHUD(HUDLayer* layer);
    void setColumnCount(unsigned count) { columnCount = count; }
    unsigned getColumnCount() const { return columnCount; }

    /// The first one added shows. Nothing happens for a type that is in the group already.
    void addInfoType(USER_PROPERTY_TYPE type);
    /// The same while the list is in use; the new counter shows.
    void addInfoTypeHalfWay(USER_PROPERTY_TYPE type);
    bool isTypeIncluded(USER_PROPERTY_TYPE type) const { return infoMap.count(type) != 0; }
    void displayInfo(USER_PROPERTY_TYPE type);
    USER_PROPERTY_TYPE getCurrentInfoType() const { return currentInfoType; }
    /// Null when there is none.
    CInfoBar* getCurrentInfoBar() const { return getInfoBar(currentInfoType); }
    CInfoBar* getInfoBar(USER_PROPERTY_TYPE type) const;
    /// For all its counters, since another one may come forward meanwhile.
    void setUsable(bool usable);
    /// The counter in the slot, or the one in the list. Null when there is none.
    CInfoBar* getSpecifyButton(USER_PROPERTY_TYPE type, bool inList);
    CInfoBar* getInfoBarFromDropdownMenu(USER_PROPERTY_TYPE type);

    /// Opens the list, or closes it.
    void unfoldInfoList();
    bool isInfoGroupFolded() const { return infoGroupFolded; }
    bool isInfoGroupFolding() const { return infoGroupFolding; }

    /// The button with the current counter's icon.
    void addIconUnfoldMenu();
    void updateIconUnfoldMenu();
    engine::MenuItemSprite* getMenuItem() const { return unfoldMenuItem.get(); }
    void iconMenuCallback(engine::Object* sender);

    /// What a tap on a counter opens.
    void infoBarCallback(engine::Object* bar);
    void showPremiumCurrencyShop();
    void onSelectDropdownMenuItem(engine::Node* item) override;

    // How a changed counter comes forward

    void pushUpdatingInfoBar(USER_PROPERTY_TYPE type);
    void updateDisplayInfoBar();
    void removeUpdatedInfobar(CInfoBar* bar, int type);
    void moveToDisplayLayer();
    void moveBack();
    void adjustGroupPosition();
    bool isNeedBringToFront() const;
    /// A panel pushes its wish when it opens, and pops it when it closes.
    void changeNeedBringToFront(bool push, bool bringToFront);

    void onEnter() override;
    void onExit() override;
    void refresh() override;
    bool respondToBackBtn() override;

private:
    void infoListFoldingFinished();
    /// True when the token store's kind is still locked; the hint says when it unlocks.
    bool showMystokenLockHint(const std::string& kind);

    void showTokenStore(const char* kind);
    void showHint(const char* textKey);

    void makeList();
    void dropList();
    void moveTo(engine::Node* parent, const engine::Point& position);
    template <USER_PROPERTY_TYPE type> void onChanged(int);
    template <USER_PROPERTY_TYPE type> void onCountChanged(int, int);
    void onTokenChanged(int tokenId, int count);
    void onOPChanged(int, bool onlyNotified);

    std::map<USER_PROPERTY_TYPE, engine::Ref<CInfoBar>> infoMap;
    bool infoGroupFolded = true;
    bool infoGroupFolding = false;
    USER_PROPERTY_TYPE currentInfoType = kPropertyNorFerti;
    float barScaleX = 1;
    int barOpacity = 255;
    unsigned columnCount = 1;
    engine::Weak<engine::MenuItemSprite> unfoldMenuItem;
    engine::Weak<HUDLayer> hud;
    engine::Weak<engine::Menu> m_unfoldMenu;

    engine::Weak<CDropdownMenu> m_list; ///< made when it first opens
    CDropdownInfobarsData m_listData;
    bool m_isListDirty = false; ///< lacks a counter

    std::deque<USER_PROPERTY_TYPE> m_changed; ///< wait until they have shown
    // While the group stands before a panel
    engine::Ref<engine::Node> m_savedParent;
    engine::Point m_savedPosition;
    std::vector<engine::Weak<CInfoBar>> m_covered; ///< the panel's own counters in this place
    std::vector<bool> m_bringToFront; ///< what the open panels want
};
