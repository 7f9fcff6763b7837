#pragma once

#include "Engine/Base/Callback.h"
#include "Engine/Base/Geometry.h"
#include "Engine/Scene/Node.h"

#include <string>

namespace engine
{
class MenuItem;
class MenuItemSprite;
}
class IconNode;
class StoreData;

/// One line of the panels for fishing gear: picture, name, "In use", and the button that changes to it.
class FishingGearCell : public engine::Node
{
public:
    static engine::Size getCellSize();

    ~FishingGearCell() override;

    void onEnter() override;
    void onExit() override;

    /// -1 without an item.
    int getItemId() const;
    engine::MenuItem* getChangeBtn() const;

protected:
    /// Nodes of the layout. The buttons are in its menu.
    enum Part : int
    {
        PartPicture = 1,
        PartMenu = 2,
        PartInUseSign = 11,
        PartName = 12,
        PartDescription = 13,
        PartInUseText = 111
    };
    enum Button : int
    {
        ButtonChange = 21,
        ButtonBuyForRC = 22,
        ButtonBuyForCoins = 23,
        ButtonBoost = 23
    };

    /// The event tells that other gear is in use now.
    explicit FishingGearCell(const char* changeEvent);
    /// False when its layout is missing.
    bool initWithGear(StoreData* item, const engine::MenuHandler& onPressed, int nameSize);
    virtual void updateState(engine::Object* = nullptr) = 0;

    void showInUse(bool inUse);
    engine::Node* getPart(Part part) const;
    engine::MenuItemSprite* getButton(Button button) const;
    /// A further one with the caption, at the place of the others.
    engine::MenuItemSprite* addButton(Button button, const char* frame, const char* caption,
                                      const engine::MenuHandler& onPressed);
    static void addCaptionTo(engine::MenuItemSprite* button, const char* caption);

    StoreData* getItem() const { return m_item.get(); }
    IconNode* getIcon() const { return m_icon.get(); }

private:
    const char* m_changeEvent;
    engine::Ref<StoreData> m_item;
    engine::Weak<engine::Node> m_root;
    engine::Weak<IconNode> m_icon;
};
