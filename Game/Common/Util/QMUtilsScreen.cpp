#include "Game/Common/Util/QMUtils.h"

#include "Engine/Menu/MenuItemLabel.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/View.h"
#include "Engine/Scroll/ScrollView.h"
#include "Engine/Text/Label.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"
#include "Library/Debugging/Logging.h"

namespace
{
constexpr int onlyLogs = 7777;

const engine::View& getView()
{
    return *engine::Director::instance()->getView();
}

/// Whether a point of the design is larger than a pixel, both ways.
bool isScaledUp()
{
    return getView().getScaleX() > 1 && getView().getScaleY() > 1;
}

engine::Label* getCaption(engine::MenuItem* item)
{
    if (const auto* const label = dynamic_cast<engine::MenuItemLabel*>(item))
        return label->getLabel();
    if (const auto* const image = dynamic_cast<MenuItemLabelImage*>(item))
        return image->getLabel();
    constexpr int captionTag = 0; // as menuItemAddFontAndSelected() has it
    return dynamic_cast<engine::Label*>(item->childByTag(captionTag));
}
}

engine::Size getScreenSize()
{
    return Zentik::getEngine()->getGraphicsContext()->getScreenSize();
}

engine::Size QMUtils::getDesignResolutionSize()
{
    return getView().getDesignResolution();
}

engine::Size QMUtils::getAdjustedWinSize()
{
    if (!isScaledUp())
        return getDesignResolutionSize();
    const engine::Size screen = getScreenSize();
    return {screen.width / getView().getScaleX(), screen.height / getView().getScaleY()};
}

engine::Point QMUtils::getAdjustedWinPosition(engine::Node* node)
{
    const engine::Size design = getDesignResolutionSize();
    const engine::Size window = getAdjustedWinSize();
    const engine::Point margin((window.width - design.width) / 2, (window.height - design.height) / 2);
    return node ? node->getPosition() - margin : engine::Point();
}

void QMUtils::GUIAdjustment(engine::Node* node, int code)
{
    if (!node || !isScaledUp())
        return;

    const engine::Size design = getDesignResolutionSize();
    const engine::Size viewport(design.width * getView().getScaleX(), design.height * getView().getScaleY());
    const engine::Point& anchor = node->getAnchorPoint();
    const engine::Size& size = node->getContentSize();
    const engine::Point last = code == onlyLogs ? node->getPosition() : engine::Point(viewport.width, viewport.height);
    Zentik::getEngine()->getDefaultLogger()->writeFormatLog(
        Zentik::LogInfo, LogCategory::Utils, "GUIAdjustment: anchor (%f, %f), size (%f, %f), %s (%f, %f)", anchor.x,
        anchor.y, size.width, size.height, code == onlyLogs ? "position" : "viewport", last.x, last.y);
    if (code == onlyLogs)
        return;

    const engine::Size screen = getScreenSize();
    const float x = (screen.width - viewport.width) / (2 * getView().getScaleX());
    const float y = (screen.height - viewport.height) / (2 * getView().getScaleY());
    node->setPosition(dynamic_cast<MaskLayer*>(node) ? node->getPositionX() + x : x, y);
}

bool QMUtils::isParentScrollLayerMoved(engine::Node* node)
{
    for (engine::Node* parent = node ? node->getParent() : nullptr; parent; parent = parent->getParent())
        if (auto* const view = dynamic_cast<engine::ScrollView*>(parent))
            return view->isScrollYMoved(false);
    return false;
}

void QMUtils::setIconButtonContentCenter(engine::MenuItem* item, engine::Node* icon, float width, float gap)
{
    if (!item || !icon)
        return;
    if (width == iconWidth)
        width = icon->getContentSize().width;
    icon->setAnchorPoint({0, 0.5f});
    engine::Label* const caption = getCaption(item);
    if (!caption)
        return;

    const engine::Size& button = item->getContentSize();
    const float captionWidth = caption->getContentSize().width;
    const float left = (button.width - width - captionWidth - gap) * 0.5f;
    caption->setAnchorPoint({0, 0.5f});
    caption->setPosition(left, button.height * 0.5f);
    icon->setPosition(left + captionWidth + gap, button.height * 0.5f);
}
