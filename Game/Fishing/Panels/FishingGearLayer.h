#pragma once

#include "Game/UI/Panel/CBaseLayer.h"

#include <functional>

namespace engine
{
class Array;
class ScrollView;
}
class FishingGearCell;
class StoreData;

/// The window in which the player chooses fishing gear from a list. During the tutorial it comes and goes at once.
class FishingGearLayer : public CBaseLayer
{
public:
    void onEnter() override;

    /// For the tutorial: 0 changes to its gear, 1 closes the panel; else null.
    engine::Node* getGuideSelectBtn(int index);

protected:
    enum Part : int
    {
        PartMenu = 1,
        PartList = 3,
        PartBubble = 6,
        PartTitle = 21
    };
    enum Button : int
    {
        ButtonClose = 11
    };
    using MakeCell = std::function<FishingGearCell*(StoreData* item)>;

    explicit FishingGearLayer(int tutorialItem) : m_tutorialItem(tutorialItem) {}
    /// False when its layout is missing.
    bool initWindow(const char* title, const engine::MenuHandler& onButton);
    /// One line for each item, the first on top. Where no cell can be made the line stays empty.
    void fillList(engine::Array* gear, const MakeCell& makeCell);
    engine::Node* getPart(Part part) const;
    engine::ScrollView* getList() const { return m_list.get(); }
    /// Null when there is none.
    FishingGearCell* findCell(int itemId) const;
    void leave();

private:
    int m_tutorialItem;
    engine::Weak<engine::ScrollView> m_list;
};
