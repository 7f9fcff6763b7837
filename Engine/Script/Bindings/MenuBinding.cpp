#include "Engine/Base/Array.h"
#include "Engine/Input/Touch.h"
#include "Engine/Menu/Control.h"
#include "Engine/Menu/ControlButton.h"
#include "Engine/Menu/ControlSlider.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItem.h"
#include "Engine/Menu/MenuItemImage.h"
#include "Engine/Menu/MenuItemLabel.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Menu/MenuItemToggle.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Script/ScriptClass.h"
#include "Engine/Scroll/EditBox.h"
#include "Engine/Scroll/ScrollView.h"
#include "Engine/Scroll/TableView.h"
#include "Engine/Text/Label.h"

namespace engine
{
namespace
{
/// Scripts give the function with the item; without an item it is let go.
template <class T> T* withScript(T* item, int handler)
{
    if (item)
        item->setScriptHandler(handler);
    else
        ScriptHandler(handler).reset();
    return item;
}

const auto menu = ScriptClass<Menu, Layer>("Engine", "Menu")
                      .function("create", &Menu::create, nullptr)
                      .method("alignItemsHorizontally", &Menu::alignItemsHorizontally)
                      .method("isEnabled", &Menu::isEnabled)
                      .method("setEnabled", &Menu::setEnabled);

const auto menuItem = ScriptClass<MenuItem, ColorNode>("Engine", "MenuItem")
                          .function(
                              "create", [](int handler) { return withScript(MenuItem::create(), handler); }, 0)
                          .method("setScriptHandler", &MenuItem::setScriptHandler)
                          .method("isSelected", &MenuItem::isSelected)
                          .method("selected", &MenuItem::selected)
                          .method("unselected", &MenuItem::unselected)
                          .method("activate", &MenuItem::activate)
                          .method("isEnabled", &MenuItem::isEnabled)
                          .method("setEnabled", &MenuItem::setEnabled);

const auto menuItemSprite = ScriptClass<MenuItemSprite, MenuItem>("Engine", "MenuItemSprite")
                                .function(
                                    "create",
                                    [](Node* normal, Node* selected, Node* disabled, int handler)
                                    { return withScript(MenuItemSprite::create(normal, selected, disabled), handler); },
                                    nullptr, nullptr, 0)
                                .method("getNormalImage", &MenuItemSprite::getNormalImage)
                                .method("setNormalImage", &MenuItemSprite::setNormalImage)
                                .method("getSelectedImage", &MenuItemSprite::getSelectedImage)
                                .method("setSelectedImage", &MenuItemSprite::setSelectedImage)
                                .method("getDisabledImage", &MenuItemSprite::getDisabledImage)
                                .method("setDisabledImage", &MenuItemSprite::setDisabledImage);

const auto menuItemImage =
    ScriptClass<MenuItemImage, MenuItemSprite>("Engine", "MenuItemImage")
        .function(
            "create",
            [](const std::string& normal, const std::string& selected, const std::string& disabled, int handler)
            { return withScript(MenuItemImage::create(normal, selected, disabled), handler); },
            "", "", 0)
        .function(
            "create",
            [](SpriteFrame* normal, SpriteFrame* selected, SpriteFrame* disabled, int handler)
            { return withScript(MenuItemImage::create(normal, selected, disabled), handler); },
            nullptr, nullptr, 0)
        .method("setNormalFrame", &MenuItemImage::setNormalFrame)
        .method("setSelectedFrame", &MenuItemImage::setSelectedFrame)
        .method("setDisabledFrame", &MenuItemImage::setDisabledFrame);

const auto menuItemLabel =
    ScriptClass<MenuItemLabel, MenuItem>("Engine", "MenuItemLabel")
        .function(
            "create", [](Label* label, int handler) { return withScript(MenuItemLabel::create(label), handler); }, 0)
        .method("getLabel", &MenuItemLabel::getLabel)
        .method("setLabel", &MenuItemLabel::setLabel)
        .method("setString", &MenuItemLabel::setString);

const auto menuItemToggle =
    ScriptClass<MenuItemToggle, MenuItem>("Engine", "MenuItemToggle")
        .function(
            "create",
            [](const Array* items, int handler) { return withScript(MenuItemToggle::create(items), handler); }, 0)
        .method("getSelectedIndex", &MenuItemToggle::getSelectedIndex)
        .method("setSelectedIndex", &MenuItemToggle::setSelectedIndex)
        .method("getSelectedItem", &MenuItemToggle::getSelectedItem);

const auto control = ScriptClass<Control, Layer>("Engine", "Control")
                         .method("isEnabled", &Control::isEnabled)
                         .method("setEnabled", &Control::setEnabled)
                         .method("isSelected", &Control::isSelected)
                         .method("setSelected", &Control::setSelected)
                         .method("sendActions", &Control::sendActions)
                         .constant("TouchDown", ControlEvent::TouchDown)
                         .constant("TouchUpInside", ControlEvent::TouchUpInside)
                         .constant("TouchUpOutside", ControlEvent::TouchUpOutside)
                         .constant("DragEnter", ControlEvent::DragEnter)
                         .constant("DragExit", ControlEvent::DragExit)
                         .constant("TouchCancel", ControlEvent::TouchCancel)
                         .constant("ValueChanged", ControlEvent::ValueChanged)
                         .part<ColorProtocol>("ColorProtocol");

const auto controlButton = ScriptClass<ControlButton, Control>("Engine", "ControlButton")
                               .function("create", &ControlButton::create, nullptr, nullptr)
                               .method("getTitle", &ControlButton::getTitle, ControlState::Normal)
                               .method("setTitle", &ControlButton::setTitle, ControlState::Normal)
                               .method("titleLabel", &ControlButton::titleLabel, ControlState::Normal)
                               .method("setTitleLabel", &ControlButton::setTitleLabel, ControlState::Normal)
                               .method("getBackground", &ControlButton::getBackground, ControlState::Normal)
                               .method("setBackground", &ControlButton::setBackground, ControlState::Normal)
                               .method("isHighlighted", &ControlButton::isHighlighted)
                               .method("getState", &ControlButton::getState)
                               .constant("Normal", ControlState::Normal)
                               .constant("Highlighted", ControlState::Highlighted)
                               .constant("Disabled", ControlState::Disabled);

const auto controlSlider = ScriptClass<ControlSlider, Control>("Engine", "ControlSlider")
                               .function("create", &ControlSlider::create)
                               .method("getThumb", &ControlSlider::getThumb)
                               .method("setThumb", &ControlSlider::setThumb)
                               .method("getValue", &ControlSlider::getValue)
                               .method("setValue", &ControlSlider::setValue)
                               .method("getMinimum", &ControlSlider::getMinimum)
                               .method("setMinimum", &ControlSlider::setMinimum)
                               .method("getMaximum", &ControlSlider::getMaximum)
                               .method("setMaximum", &ControlSlider::setMaximum);

const auto editBox = ScriptClass<EditBox, ControlButton>("Engine", "EditBox")
                         .function("create", &EditBox::create)
                         .method("getText", &EditBox::getText)
                         .method("setText", &EditBox::setText)
                         .method("getPlaceHolder", &EditBox::getPlaceHolder)
                         .method("setPlaceHolder", &EditBox::setPlaceHolder)
                         .method("getFont", &EditBox::getFont)
                         .method("setFont", &EditBox::setFont)
                         .method("getFontSize", &EditBox::getFontSize)
                         .method("setFontSize", &EditBox::setFontSize)
                         .method("getFontColor", &EditBox::getFontColor)
                         .method("setFontColor", &EditBox::setFontColor)
                         .method("getPlaceHolderFont", &EditBox::getPlaceHolderFont)
                         .method("setPlaceHolderFont", &EditBox::setPlaceHolderFont)
                         .method("getPlaceHolderFontSize", &EditBox::getPlaceHolderFontSize)
                         .method("setPlaceHolderFontSize", &EditBox::setPlaceHolderFontSize)
                         .method("getPlaceHolderFontColor", &EditBox::getPlaceHolderFontColor)
                         .method("setPlaceHolderFontColor", &EditBox::setPlaceHolderFontColor)
                         .method("getMaxLength", &EditBox::getMaxLength)
                         .method("setMaxLength", &EditBox::setMaxLength)
                         .method("isSingleLine", &EditBox::isSingleLine)
                         .method("setSingleLine", &EditBox::setSingleLine)
                         .method("isAllCapitals", &EditBox::isAllCapitals)
                         .method("setAllCapitals", &EditBox::setAllCapitals)
                         .method("getReturnKey", &EditBox::getReturnKey)
                         .method("setReturnKey", &EditBox::setReturnKey)
                         .method("getScriptHandler", &EditBox::getScriptHandler)
                         .method("setScriptHandler", &EditBox::setScriptHandler)
                         .method("openKeyboard", &EditBox::openKeyboard)
                         .method("closeKeyboard", &EditBox::closeKeyboard)
                         .method("isKeyboardAttached", &EditBox::isKeyboardAttached)
                         .constant("Default", ReturnKey::Default)
                         .constant("Done", ReturnKey::Done)
                         .constant("Send", ReturnKey::Send)
                         .constant("Search", ReturnKey::Search)
                         .constant("Go", ReturnKey::Go);

const auto scrollView = ScriptClass<ScrollView, Layer>("Engine", "ScrollView")
                            .function("create", overload<>(&ScrollView::create))
                            .function("create", overload<const Size&, Node*>(&ScrollView::create), nullptr)
                            .method("getViewSize", &ScrollView::getViewSize)
                            .method("setViewSize", &ScrollView::setViewSize)
                            .method("getContainer", &ScrollView::getContainer)
                            .method("setContainer", &ScrollView::setContainer)
                            .method("getDirection", &ScrollView::getDirection)
                            .method("setDirection", &ScrollView::setDirection)
                            .method("isBounceable", &ScrollView::isBounceable)
                            .method("setBounceable", &ScrollView::setBounceable)
                            .method("isClippingToBounds", &ScrollView::isClippingToBounds)
                            .method("setClippingToBounds", &ScrollView::setClippingToBounds)
                            .method("getMinScale", &ScrollView::getMinScale)
                            .method("setMinScale", &ScrollView::setMinScale)
                            .method("getMaxScale", &ScrollView::getMaxScale)
                            .method("setMaxScale", &ScrollView::setMaxScale)
                            .method("getContentOffset", &ScrollView::getContentOffset)
                            .method("setContentOffset", &ScrollView::setContentOffset, false)
                            .method("setContentOffsetInDuration", &ScrollView::setContentOffsetInDuration)
                            .method("stopScrolling", &ScrollView::stopScrolling)
                            .method("getMinContainerOffset", &ScrollView::getMinContainerOffset)
                            .method("getMaxContainerOffset", &ScrollView::getMaxContainerOffset)
                            .method("updateInsets", &ScrollView::updateInsets)
                            .method("getViewRect", &ScrollView::getViewRect)
                            .method("isNodeVisible", &ScrollView::isNodeVisible)
                            .method("getIsLocked", &ScrollView::getIsLocked)
                            .method("setIsLocked", &ScrollView::setIsLocked)
                            .method("isScrollYMoved", &ScrollView::isScrollYMoved, false)
                            .method("isScrollXMoved", &ScrollView::isScrollXMoved, false)
                            .method("setupIndicators", &ScrollView::setupIndicators)
                            .method("setHorizontalIndicator", &ScrollView::setHorizontalIndicator)
                            .method("setVerticalIndicator", &ScrollView::setVerticalIndicator)
                            .method("setViewTouchRect", &ScrollView::setViewTouchRect)
                            .method("setTouchPriority", overload<int, bool>(&ScrollView::setTouchPriority))
                            .constant("Horizontal", ScrollDirection::Horizontal)
                            .constant("Vertical", ScrollDirection::Vertical);

const auto tableViewCell = ScriptClass<TableViewCell, Node>("Engine", "TableViewCell")
                               .function("create", &TableViewCell::create)
                               .method("getIndex", &TableViewCell::getIndex)
                               .method("setIndex", &TableViewCell::setIndex);

const auto tableView = ScriptClass<TableView, ScrollView>("Engine", "TableView")
                           .method("getFillOrder", &TableView::getFillOrder)
                           .method("setFillOrder", &TableView::setFillOrder)
                           .method("reloadData", &TableView::reloadData)
                           .method("updateCellAtIndex", &TableView::updateCellAtIndex)
                           .method("cellAtIndex", &TableView::cellAtIndex)
                           .method("dequeueCell", &TableView::dequeueCell)
                           .constant("BottomUp", FillOrder::BottomUp)
                           .constant("TopDown", FillOrder::TopDown);
}
}
