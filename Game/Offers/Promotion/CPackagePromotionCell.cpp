/*
 * Shows one item of a package as a card with name, icon and count that flips over to a
 * description. setPrmotionCellData builds it on m_back, which the other parts are measured by and
 * attached to. The icon may come at once, from a download or from the picture event, and a spinner
 * fills the wait. A flip runs from startTurn through turnMiddle, where the sides are swapped, to
 * turnEnd, with m_isTurning set all the while. m_showsFront also tells a late icon whether it may
 * be seen.
 */
#include "Game/Offers/Promotion/CPackagePromotionCell.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Text/Captions.h"

#include <cstdlib>

using engine::Label;
using engine::Node;
using engine::Size;
using engine::Sprite;
using Zentik::localized;

namespace
{
constexpr float iconSide = 50;
// A whole flip is two of these, 0.4 seconds.
constexpr float secondsPerHalfTurn = 0.2f;
constexpr int charactersPerLine = 20;

StoreData* getItem(int id)
{
    return GlobalData::instance()->getStoreData(id);
}

std::string wrapped(const std::string& text)
{
    return GameUtil::getWrapedUTF8String(text, 0, charactersPerLine);
}

/// "  Corn, Carrot" of a list of ids, to follow a caption.
std::string listNames(const engine::Array* ids)
{
    std::string names;
    if (!ids)
        return names;
    for (engine::Object* const object : *ids)
    {
        const auto* const id = dynamic_cast<engine::String*>(object);
        const StoreData* const item = id ? getItem(id->toInt()) : nullptr;
        // The separator depends on the names gathered so far and not on the position, so an
        // unknown id at the front leaves no stray comma.
        if (item)
            names += (names.empty() ? "  " : ", ") + item->getName();
    }
    return names;
}

/// What an animal eats and gives.
std::string describeAnimal(StoreData& animal)
{
    std::string food = localized("food");
    const engine::Array* const flowers = animal.getCanCollectFlowers();
    // Flowers to collect take precedence over raw materials. The latter come as a list of lists,
    // with a semicolon between groups and none after the last: "  Corn;  Carrot" for two groups of
    // one.
    if (flowers && flowers->count())
        food += listNames(flowers);
    else if (const engine::Array* const groups = animal.get_all_rawMaterials())
        for (int i = 0; i < groups->count(); ++i)
            food += listNames(dynamic_cast<engine::Array*>(groups->objectAtIndex(i))) +
                    (i + 1 < groups->count() ? ";" : "");
    return wrapped(food) + "\n" + wrapped(localized("product") + listNames(animal.get_all_products()));
}

void setShown(Node* node, bool shown)
{
    // Parts of a card are optional, so null is simply passed over.
    if (node)
        node->setVisible(shown);
}
}

CPackagePromotionCell::CPackagePromotionCell()
    : m_downloads(engine::Ref<CResourceDownloadManager>::adopt(new CResourceDownloadManager))
{
}

CPackagePromotionCell::~CPackagePromotionCell() = default;

CPackagePromotionCell* CPackagePromotionCell::create()
{
    return engine::make<CPackagePromotionCell>();
}

bool CPackagePromotionCell::init()
{
    return Layer::init();
}

void CPackagePromotionCell::onEnter()
{
    Layer::onEnter();
    // Picture events are heard only while the cell is on the scene; onExit disconnects it again.
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &CPackagePromotionCell::internetImageReady);
}

void CPackagePromotionCell::onExit()
{
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    Layer::onExit();
}

// Building

void CPackagePromotionCell::setPrmotionCellData(int itemId, int count, int page)
{
    // The cell's content size must be set before this call, since the back is centred by it.
    m_itemId = itemId;
    Sprite* const back = getApp()->getTextureManager()->spriteWithFrameNameSafe(page % 2 ? "store_whiteback_3.png"
                                                                                         : "panel_Whitebackplane7.png");
    back->setPosition(getContentSize().width / 2, getContentSize().height / 2);
    back->setOpacity(0); // Only its size matters.
    addChild(back);
    // Must be set before the calls below, because place reads the size of m_back and the parts are
    // added to it.
    m_back = back;
    addItemName();
    addImage();
    addItemNum(count);
    prepareFlip();
}

engine::Point CPackagePromotionCell::place(float x, float y) const
{
    // Turns fractions of the back into a point: on a back of 120 by 160, place(0.5f, 0.8f) gives
    // 60, 128.
    const Size& size = m_back->getContentSize();
    return {size.width * x, size.height * y};
}

void CPackagePromotionCell::addItemName()
{
    const StoreData* const item = getItem(m_itemId);
    if (!item)
        return;
    // Used as a size here, not as a position: the name may take 80 percent of the width and 40
    // percent of the height.
    const engine::Point box = place(0.8f, 0.4f);
    Label* const name = makeCaption(item->getType() == "currency" ? item->getDesc() : item->getName(),
                                    CFontManager::shareFontManager()->getItemNameFont(12), {box.x, box.y});
    name->setPosition(place(0.5f, 0.8f));
    m_back->addChild(name);
    m_name = name;
}

void CPackagePromotionCell::addItemNum(int count)
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getSubStatNumberFont();
    Label* const label =
        Label::create("x" + std::to_string(count), font.fontFile, getApp()->getGraphicsContext()->adjustedFontSize(13));
    label->setColor(font.color);
    label->setPosition(place(0.5f, 0.15f));
    m_back->addChild(label);
    m_count = label;
}

// The icon

void CPackagePromotionCell::addSpinner()
{
    const engine::Point at = place(0.5f, 0.4f);
    FX::addWaittingAnimation(m_back.get(), at.x, at.y);
}

void CPackagePromotionCell::addImage()
{
    setShown(m_icon.get(), false);
    FX::delWaittingAnimation(m_back.get());
    StoreData* const item = getItem(m_itemId);
    // Decorations for the map are shown as the object itself, whose resources have to be fetched
    // first. The download reports back to zipDownloadSuccess or zipDownloadFailure.
    if (item && item->isMapObject() && item->getType() == "decorations")
    {
        addSpinner();
        m_downloads->startProcess(this, m_itemId);
        return;
    }
    // With no icon file at hand the spinner runs until internetImageReady brings the picture.
    if (const char* const path = getApp()->getResourceManager()->loadResourceForItemIcon(m_itemId))
        setIconImage(path);
    else
        addSpinner();
}

void CPackagePromotionCell::showIcon(Node* icon)
{
    // The old icon goes first, so that there is at most one. Passing null just clears the place.
    if (m_icon)
        m_icon->removeFromParent();
    m_icon = icon;
    if (!icon)
        return;
    // An icon can arrive while the card shows its back. It then stays hidden until turnMiddle
    // brings the front round again.
    icon->setVisible(m_showsFront);
    m_back->addChild(icon);
}

void CPackagePromotionCell::setIconImage(const char* path)
{
    Sprite* const icon = path ? Sprite::create(path) : nullptr;
    if (!icon || !m_back)
        return;
    const float side = getApp()->getGraphicsContext()->adjustedFontSize(iconSide);
    // Width and height are scaled separately, so a picture of any shape fills the square. With a
    // side of 50, one of 100 by 200 gets the scales 0.5 and 0.25.
    icon->setScaleX(side / icon->getContentSize().width);
    icon->setScaleY(side / icon->getContentSize().height);
    icon->setPosition(place(0.5f, 0.45f));
    showIcon(icon);
}

void CPackagePromotionCell::setIconAreaBase(int itemId)
{
    constexpr int tag = 123454321;
    AreaBase* const object = GameUtil::createBuildingByArea(itemId);
    if (!checkAreaBaseVaild(object))
        return showIcon(nullptr);
    engine::Point offset;
    const Size size = GameUtil::getCCNodeSize(object, offset);
    const float side = getApp()->getGraphicsContext()->adjustedFontSize(iconSide);
    // One scale for both directions keeps the object's proportions. It is the mean of the two that
    // would fit: a side of 50 and an object of 100 by 200 give (0.5 + 0.25) / 2 = 0.375.
    const float scale = (side / size.width + side / size.height) / 2;
    const engine::Point middle = place(0.5f, 0.45f);
    object->setScale(scale);
    // The offset is measured on the unscaled object, so it is scaled before it is taken off.
    object->setPosition(middle.x - scale * offset.x, middle.y - scale * offset.y);
    object->setTag(tag);
    showIcon(object);
    // Keeps the object from taking touches that are meant to turn the card.
    GameUtil::recurDisableNodeTouch(object);
}

/// Whether there is something to see.
bool CPackagePromotionCell::checkAreaBaseVaild(Node* node)
{
    constexpr float tooNarrow = 2;
    constexpr float tooLow = 4;
    // A hidden node rules out its whole subtree, since its children cannot be seen either.
    if (!node || !node->isVisible())
        return false;
    const Size& size = node->getContentSize();
    // Exceeding one limit is enough: a sprite of 3 by 1 counts, one of 2 by 4 does not. The search
    // ends at the first sprite that counts.
    if (dynamic_cast<Sprite*>(node) && (size.width > tooNarrow || size.height > tooLow))
        return true;
    for (engine::Object* const child : *node->getChildren())
        if (checkAreaBaseVaild(static_cast<Node*>(child)))
            return true;
    return false;
}

void CPackagePromotionCell::zipDownloadSuccess(CResourceDownloadManager*)
{
    if (!m_back)
        return;
    FX::delWaittingAnimation(m_back.get());
    setIconAreaBase(m_itemId);
}

void CPackagePromotionCell::zipDownloadFailure(CResourceDownloadManager*)
{
    if (!m_back)
        return;
    // The flat icon stands in for the object that could not be fetched. If that is not there yet
    // either, the spinner goes on and internetImageReady ends the wait.
    const char* const path = getApp()->getResourceManager()->loadResourceForItemIcon(m_itemId);
    if (path)
        FX::delWaittingAnimation(m_back.get());
    setIconImage(path);
}

void CPackagePromotionCell::internetImageReady(const char* path, const char* name, const char*)
{
    // The event is not tied to one item, so the cell compares the id, which the name holds as
    // digits.
    if (!m_back || !name || std::atoi(name) != m_itemId)
        return;
    FX::delWaittingAnimation(m_back.get());
    setIconImage(path);
}

// The back

std::string CPackagePromotionCell::getBackText() const
{
    StoreData* const item = getItem(m_itemId);
    if (!item)
        return {};
    const engine::Array* const products = item->get_all_products();
    // Of the items that yield products only animals get a text. For the others, as for currency,
    // it is empty, and the card then has no back.
    if (products && products->count())
        return item->getType() == "animals" ? describeAnimal(*item) : "";
    return item->getType() == "currency" ? "" : wrapped(item->getDesc());
}

void CPackagePromotionCell::addInfoButton()
{
    const engine::Point at = place(0.2f, 0.6f);
    CLuaHelper::Values answers;
    CLuaHelper::executeGlobalFunction("discountdata/controller.lua", "addInfoBtnForStoreItem",
                                      {static_cast<double>(at.x), static_cast<double>(at.y), m_itemId, true,
                                       engine::LuaValue(m_back.get(), "Sprite")},
                                      answers, 2);
    // The first answer is taken as the button if it is an engine node. With no answer or one of
    // another kind m_infoButton stays null, and its users test for that.
    const auto* const button = answers.empty() ? nullptr : answers[0].as<engine::LuaValue::Instance>();
    m_infoButton = button ? dynamic_cast<Node*>(button->object.get()) : nullptr;
}

void CPackagePromotionCell::prepareFlip()
{
    addInfoButton();
    const std::string text = getBackText();
    // m_info then stays null, which makes startTurn return at once, so the card cannot be turned.
    if (text.empty())
        return;
    const engine::Point box = place(0.84f, 0.8f);
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getSubStatNumberFont();
    font.size = static_cast<int>(getApp()->getGraphicsContext()->adjustedFontSize(10));
    font.color = {155, 75, 15};
    Label* const info = makeCaption(text, font, {box.x, box.y});
    info->setPosition(place(0.5f, 0.5f));
    Sprite* const mark = getApp()->getTextureManager()->spriteWithFrameNameSafe("store_button3.png");
    mark->setPosition(place(0.88f, 0.12f));
    for (Node* const node : {static_cast<Node*>(info), static_cast<Node*>(mark)})
    {
        // The card starts with its front up, so these wait for turnMiddle to show them.
        node->setVisible(false);
        m_back->addChild(node);
    }
    m_info = info;
    m_backMark = mark;
}

bool CPackagePromotionCell::containsPointToTurn(const engine::Point& point)
{
    // A touch on the visible info button belongs to the button and must not turn the card as well.
    // On the back the button is hidden, and its place turns the card like the rest.
    return containsTouchLocation(point, this) &&
           !(m_infoButton && m_infoButton->isVisible() && containsTouchLocation(point, m_infoButton.get()));
}

void CPackagePromotionCell::startTurn()
{
    if (!m_info || m_isTurning)
        return;
    playClick();
    // Stays set until turnEnd, so that a second touch cannot start another scaling on top of the
    // running one.
    m_isTurning = true;
    // Narrows the card to zero width, so that turnMiddle can swap the sides while nothing of them
    // is seen.
    m_back->runAction(
        engine::Sequence::create({engine::ScaleTo::create(secondsPerHalfTurn, 0, 1),
                                  engine::CallFunction::create({this, &CPackagePromotionCell::turnMiddle})}));
}

void CPackagePromotionCell::turnMiddle()
{
    // Changed first, because the calls below take their visibility from it.
    m_showsFront = !m_showsFront;
    for (Node* const node :
         {m_icon.get(), m_infoButton.get(), static_cast<Node*>(m_name.get()), static_cast<Node*>(m_count.get())})
        setShown(node, m_showsFront);
    setShown(m_backMark.get(), !m_showsFront);
    setShown(m_info.get(), !m_showsFront);
    m_back->runAction(
        engine::Sequence::create({engine::ScaleTo::create(secondsPerHalfTurn, 1, 1),
                                  engine::CallFunction::create({this, &CPackagePromotionCell::turnEnd})}));
}

void CPackagePromotionCell::turnEnd()
{
    m_isTurning = false;
}
