/*
 * Declares a closable panel of hints that joins the layout handling of QMLayer with the row lookup
 * of CTapTipsShowAll.
 */
#pragma once

#include "Game/UI/Panel/QMLayer.h"
#include "Game/UI/Tip/CTapTipsShowAll.h"

#include <memory>

// The declaration is enough for the unique_ptr below because the constructor and destructor are
// defined in the .cpp, where the type is complete.
class CScrollTipsLayerData;

/// A panel with a title and a scrolling list of hints.
class CScrollTipsLayer : public Zentik::QMLayer, public CTapTipsShowAll
{
public:
    /// Owns the data. Rows of several lines show their whole text.
    static CScrollTipsLayer* create(CScrollTipsLayerData* data, bool multiLine = false);
    CScrollTipsLayer();
    ~CScrollTipsLayer() override;
    using Zentik::QMLayer::init;
    // Fails on null. Otherwise it owns the data from the first step on, even if a later step
    // fails.
    bool init(CScrollTipsLayerData* data);

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;
    void completedAnimationSequenceNamed(const char* name) override;

protected:
    static constexpr const char* layoutFile = "panelUI_share.ccbi";

    bool initPanel() override;
    bool initMenu() override;
    bool initTipsLayerData(CScrollTipsLayerData* data);
    bool initTitle();
    bool initTipsView();
    float getTipCellHeight() const;
    void onCloseBtnClicked(engine::Object* sender);

private:
    std::unique_ptr<CScrollTipsLayerData> m_data;
    // When true, a tap on a row opens no bubble.
    bool m_isMultiLine = false;
};
