#pragma once

#include "Engine/Scroll/TableView.h"
#include "Game/Progress/Awards/CAchievementTableDataSource.h"
#include "Game/UI/Panel/QMLayer.h"

#include <string>

namespace engine
{
class Label;
class MenuItemSprite;
class Sprite;
}

/// The achievement panel with its state and category tabs.
class CAchievementLayer : public Zentik::QMLayer, public engine::TableViewDelegate
{
public:
    /// Null when the layout lacks something.
    static CAchievementLayer* create();
    CAchievementLayer();
    ~CAchievementLayer() override;
    bool init() override;

    void onEnter() override;
    void close() override;
    bool respondToBackBtn() override;
    void completedAnimationSequenceNamed(const char* name) override;
    void tableCellTouched(engine::TableView*, engine::TableViewCell*) override {}

    void updateCompletedLabel();
    /// A red dot on each category with a reward.
    void initRewardingMark();
    void showRewardingMark(AchievementCategory category);

protected:
    static constexpr const char* layoutFile = "AchivementModify.ccbi";

    bool initPanel() override;
    bool initMenu() override;
    bool initProgressLabel();
    void onMenuPressed(engine::Object* sender);
    void selectedCategoryBtn(engine::Node* item, bool selected);
    void showNoAchievementLabel(const std::string& text, bool show);
    bool checkAchievementState();

private:
    engine::Node* getPart(int tag) const;
    engine::Sprite* getTabPicture(int category) const;
    engine::MenuItemSprite* getStateButton(AchievementState state) const;
    engine::MenuItemSprite* getCategoryButton(int category) const;
    bool chooseFirstTabs();
    bool addTable();
    void placeProgressLabels();
    void showEmptyTip();
    /// Unselects the button before it.
    void choose(engine::Weak<engine::Node>& chosen, engine::Node* item);

    CAchievementTableDataSource m_dataSource;
    engine::Weak<engine::Node> m_root;
    engine::Weak<engine::TableView> m_table;
    float m_listBesideTabs = 0; ///< where the list stands while there are categories
    engine::Weak<engine::Label> m_progressTitle;
    engine::Weak<engine::Label> m_progressCount;
    engine::Weak<engine::Node> m_stateButton;    ///< the chosen one
    engine::Weak<engine::Node> m_categoryButton; ///< the chosen one
    engine::Weak<engine::Node> m_emptyTip;
};
