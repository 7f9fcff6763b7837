#include "Game/Fishing/Panels/CFishingBaitTradeLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CFishingBaitTradeLayer* CFishingBaitTradeLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CFishingBaitTradeLayer::CFishingBaitTradeLayer()
{
    NOT_BUILT_YET;
}

CFishingBaitTradeLayer::~CFishingBaitTradeLayer() = default;

bool CFishingBaitTradeLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CFishingBaitTradeLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CFishingBaitTradeLayer::onExit()
{
    NOT_BUILT_YET;
}

bool CFishingBaitTradeLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CFishingBaitTradeLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CFishingBaitTradeLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CFishingBaitTradeLayer::close()
{
    NOT_BUILT_YET;
}

void CFishingBaitTradeLayer::scrollViewDidScroll(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

bool CFishingBaitTradeLayer::onTextFieldAttachWithIME(engine::TextField*)
{
    NOT_BUILT_YET;
    return false;
}

bool CFishingBaitTradeLayer::onTextFieldDetachWithIME(engine::TextField*)
{
    NOT_BUILT_YET;
    return false;
}

bool CFishingBaitTradeLayer::onTextFieldInsertText(engine::TextField*, const char*, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CFishingBaitTradeLayer::onTextFieldDeleteBackward(engine::TextField*, const char*, int)
{
    NOT_BUILT_YET;
    return false;
}

void CFishingBaitTradeLayer::onSelectDropdownMenuItem(engine::Node*)
{
    NOT_BUILT_YET;
}

void CFishingBaitTradeLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void CFishingBaitTradeLayer::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void CFishingBaitTradeLayer::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

void CFishingBaitTradeLayer::createFishBaitTradeCell(bool)
{
    NOT_BUILT_YET;
}

void CFishingBaitTradeLayer::changeSortOrder()
{
    NOT_BUILT_YET;
}

void CFishingBaitTradeLayer::setShowType(int)
{
    NOT_BUILT_YET;
}

void CFishingBaitTradeLayer::updateBaitMadeCount()
{
    NOT_BUILT_YET;
}

void CFishingBaitTradeLayer::disableAllCell()
{
    NOT_BUILT_YET;
}

void CFishingBaitTradeLayer::closeSortPanel()
{
    NOT_BUILT_YET;
}

void CFishingBaitTradeLayer::showBaitSelectPanel(int, int, int, int, CFishingBaitTradeCell*)
{
    NOT_BUILT_YET;
}

void CFishingBaitTradeLayer::removeBaitSelectPanel()
{
    NOT_BUILT_YET;
}

engine::Node* CFishingBaitTradeLayer::copyBaitPanelNodes()
{
    NOT_BUILT_YET;
    return nullptr;
}

CFishingBaitTradeCell* CFishingBaitTradeLayer::getGuideTradeCell()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CFishingBaitTradeLayer::confirmTrade()
{
    NOT_BUILT_YET;
}

void CFishingBaitTradeLayer::updateSliderPosition()
{
    NOT_BUILT_YET;
}

void CFishingBaitTradeLayer::updateBaitLabel(float)
{
    NOT_BUILT_YET;
}

void CFishingBaitTradeLayer::doSearchAndLoadResults(const std::string&)
{
    NOT_BUILT_YET;
}

void CFishingBaitTradeLayer::cancelSearch()
{
    NOT_BUILT_YET;
}

void CFishingBaitTradeLayer::updateSearchBtnsVisible(bool)
{
    NOT_BUILT_YET;
}

bool CFishingBaitTradeLayer::initDropdowMenuData()
{
    NOT_BUILT_YET;
    return false;
}

void CFishingBaitTradeLayer::onTouchSearch(engine::Object*)
{
    NOT_BUILT_YET;
}

void CFishingBaitTradeLayer::onTouchClearSearch(engine::Object*)
{
    NOT_BUILT_YET;
}
