/*
 * Shows a bubble with a product's price, an icon for each material and the number of each that the
 * player owns. init() checks the ids, loads the layout, whose named nodes arrive through
 * onAssignCCBMemberVariable(), and fills them. An icon that isn't at hand is replaced by a waiting
 * animation until internetImageReady() passes its path to setIconImage(). On stage the bubble
 * plays "open", waits, plays "close" and removes itself, each step begun by the end of the one
 * before.
 */
#include "Game/Objects/Machines/MachineProductSelectorTip.h"

#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Goods/LabBarn/LabBarnController.h"
#include "Game/Objects/Machines/SelectorTimeline.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/LayoutMembers.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Tip/CMaterialTapTipsLayer.h"

#include <algorithm>
#include <cstdlib>
#include <string_view>

using engine::Label;
using engine::Node;
using engine::Size;
using engine::Sprite;

namespace
{
// Marks the icon within its slot, so that it can be replaced later and found by a tap.
constexpr int iconTag = 100;
constexpr float iconHeight = 0.75f; ///< of its slot
constexpr float countHeight = 0.15f;

CFontManager* fonts()
{
    return CFontManager::shareFontManager();
}
}

MachineProductSelectorTip* MachineProductSelectorTip::create(int productId, const std::vector<int>& materialIds,
                                                             int cellIndex)
{
    return engine::make<MachineProductSelectorTip>(productId, materialIds, cellIndex);
}

MachineProductSelectorTip::MachineProductSelectorTip() = default;

MachineProductSelectorTip::~MachineProductSelectorTip() = default;

bool MachineProductSelectorTip::init(int productId, const std::vector<int>& materialIds, int cellIndex)
{
    // The pointer serves as the answer: null for an unknown id counts as false.
    const auto isKnown = [](int id) { return GlobalData::instance()->getStoreData(id); };
    const StoreData* const product = GlobalData::instance()->getStoreData(productId);
    // Everything is checked before anything is built, and one unknown material refuses the whole
    // bubble. The empty list needs its own test, because all_of() is true for it.
    if (!Node::init() || !product || materialIds.empty() ||
        !std::all_of(materialIds.begin(), materialIds.end(), isKnown))
        return false;
    // Has to be set before addMaterials() runs, as the order of this list gives the slot numbers.
    m_materials = materialIds;
    m_cellIndex = cellIndex;
    engine::AnimationManager* animations = nullptr;
    Node* const layout = getApp()->getLayoutManager()->loadCCBILayout("selectSF_click.ccbi", this, &animations);
    if (!layout)
        return false;
    m_animations = animations;
    const Size size = layout->getContentSize();
    setContentSize(size);
    layout->setPosition(size.width / 2, size.height / 2);
    addChild(layout);
    // Bottom middle, so the position given by the owner is the point that the bubble stands on.
    setAnchorPoint({0.5f, 0});
    // Either part fails when its main node is missing from the layout, and init() with it.
    return addPrice(*product) && addMaterials();
}

bool MachineProductSelectorTip::onAssignCCBMemberVariable(engine::Object* target, const char* name, Node* node)
{
    const std::string_view member = name;
    // Names count only for nodes that this bubble owns.
    if (target != this)
        return false;
    if (member == "productPrice")
        m_productPrice = node;
    else if (member == "stringRequires")
        m_stringRequires = node;
    else if (member == "productNames")
        m_productNames = node;
    else
        return false;
    return true;
}

bool MachineProductSelectorTip::addPrice(const StoreData& product)
{
    if (!m_productPrice)
        return false;
    // One and a half times the usual size, so 12 becomes 18.
    const CFontManager::fontConfig font = fonts()->getSubStatNumberFont();
    const Size& size = m_productPrice->getContentSize();
    addCaption(m_productPrice, std::to_string(product.getSellFor()), {font.fontFile, font.size * 3 / 2, font.color},
               {size.width / 2, size.height / 2}, size.width);
    return true;
}

bool MachineProductSelectorTip::addMaterials()
{
    constexpr int textSize = 12;
    if (!m_stringRequires)
        return false;
    const int count = static_cast<int>(m_materials.size());
    // Unlike the heading, m_productNames is optional: without it the loop doesn't run and the
    // bubble still opens.
    for (int i = 0; m_productNames && i < count; ++i)
    {
        Node* const slot = m_productNames->childByTag(i);
        // The layout tags its slots from 0. A material without a slot is passed over.
        if (!slot)
            continue;
        const Size& size = slot->getContentSize();
        const int material = m_materials[static_cast<size_t>(i)];
        const char* const path = getApp()->getResourceManager()->loadResourceForItemIcon(material, true, "item", 3);
        // No path means that there is no picture to show yet. setIconImage() takes the waiting
        // animation away again.
        if (path && *path)
            setIconImage(material, path);
        else
            FX::addWaittingAnimation(slot, size.width / 2, size.height * iconHeight);
        addOwnedCount(slot, material);
        // Spreads the slots evenly, with the same space left at both ends. In a width of 200,
        // three materials stand at 50, 100 and 150, and a single one at 100.
        slot->setPositionX(static_cast<float>(i + 1) * m_productNames->getContentSize().width /
                           static_cast<float>(count + 1));
    }
    const CFontManager::fontConfig font = fonts()->getItemNameFont(textSize);
    const Size& size = m_stringRequires->getContentSize();
    addCaption(m_stringRequires, Zentik::localized("SELECT_RAW_MATERIAL_LABEL"), font,
               {size.width / 2, size.height / 2}, size.width);
    return true;
}

void MachineProductSelectorTip::addOwnedCount(Node* slot, int materialId)
{
    constexpr int most = 999;
    constexpr engine::Color3B green{0, 102, 0};
    const Size& size = slot->getContentSize();
    Sprite* const barn = getApp()->getTextureManager()->spriteWithFrameNameSafe("panelui_barn.png");
    // The barn ends at the middle of the slot and the number begins there, so the two meet
    // whatever their widths.
    barn->setAnchorPoint({1, 0.5f});
    barn->setPosition(size.width / 2, size.height * countHeight);
    barn->setScale(0.31f);
    slot->addChild(barn);

    const int owned = controllers()->getLabBarnController()->getItemCountInAllBarn(materialId);
    // 999 is still written out. From 1000 on the text is "999+", one character longer and
    // therefore set one size smaller.
    const bool isMany = owned > most;
    Label* const label =
        Label::create(isMany ? "999+" : std::to_string(owned), fonts()->getBodyTextFont(false).fontFile,
                      getApp()->getGraphicsContext()->adjustedFontSize(isMany ? 9 : 10));
    label->setAnchorPoint({0, 0.5f});
    label->setPosition(size.width / 2, size.height * countHeight);
    label->setColor(green);
    slot->addChild(label);
}

void MachineProductSelectorTip::setIconImage(int materialId, const char* path)
{
    constexpr float height = 30;
    // The place in the list is also the tag of the slot. An id that isn't in the list is ignored.
    const auto found = std::find(m_materials.begin(), m_materials.end(), materialId);
    if (!path || !m_productNames || found == m_materials.end())
        return;
    Node* const slot = m_productNames->childByTag(static_cast<int>(found - m_materials.begin()));
    if (!slot)
        return;
    // Whatever filled the place goes first, so a second call replaces the icon instead of laying
    // another on top.
    FX::delWaittingAnimation(slot);
    slot->removeChildByTag(iconTag);
    Sprite* const icon = getApp()->getTextureManager()->spriteWithFileNameSafe(path);
    const Size& size = slot->getContentSize();
    icon->setPosition(size.width / 2, size.height * iconHeight);
    // The height decides, and the width follows in proportion. The lower bound of 1 prevents a
    // division by zero for an empty picture.
    icon->setScale(getApp()->getGraphicsContext()->adjustedScale(height) /
                   std::max(1.f, icon->getContentSize().height));
    slot->addChild(icon, 0, iconTag);
}

void MachineProductSelectorTip::internetImageReady(const char* path, const char* id, const char*)
{
    // atoi() turns text that isn't a number into 0, and setIconImage() drops any id that isn't
    // among the materials.
    if (id)
        setIconImage(std::atoi(id), path);
}

// Coming and going

void MachineProductSelectorTip::onEnter()
{
    Node::onEnter();
    // Comes before "open" is played, because the end of that timeline starts the countdown to
    // closing.
    if (m_animations)
        m_animations->setDelegate(this);
    // Without an opening timeline nothing would report its end, so the countdown starts here.
    if (!playSelectorTimeline(m_animations, "open"))
        closeLater();
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &MachineProductSelectorTip::internetImageReady);
    startTouches(this, false);
}

void MachineProductSelectorTip::onExit()
{
    if (m_animations)
        m_animations->setDelegate(nullptr);
    // From here on neither a finished download nor a touch reaches the bubble.
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    stopTouches(this);
    Node::onExit();
}

void MachineProductSelectorTip::closeLater()
{
    // Counted from the end of "open", so the opening itself doesn't shorten the time to read.
    constexpr float secondsToRead = 2;
    scheduleOnce({this, &MachineProductSelectorTip::destroy}, secondsToRead);
}

void MachineProductSelectorTip::destroy(float)
{
    // With no timeline to wait for, the bubble goes at once.
    if (!playSelectorTimeline(m_animations, "close"))
        removeFromParent();
}

void MachineProductSelectorTip::completedAnimationSequenceNamed(const char* name)
{
    // A string_view can't be made from a null pointer, hence the check.
    const std::string_view sequence = name ? name : "";
    if (sequence == "open")
        closeLater();
    else if (sequence == "close")
        removeFromParent();
}

// A tap on a material tells what it is

bool MachineProductSelectorTip::ccTouchBegan(engine::Touch*, engine::Event*)
{
    // Every touch is accepted, wherever it falls; ccTouchEnded() decides whether it hit a
    // material.
    m_hasMoved = false;
    return true;
}

void MachineProductSelectorTip::ccTouchMoved(engine::Touch*, engine::Event*)
{
    m_hasMoved = true;
}

void MachineProductSelectorTip::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    // Only the first three materials answer a tap, even if the product needs more.
    constexpr int withTips = 3;
    const engine::Point place = touch->getLocation();
    for (int i = 0; !m_hasMoved && m_productNames && i < withTips && i < static_cast<int>(m_materials.size()); ++i)
    {
        Node* const slot = m_productNames->childByTag(i);
        // A slot that still waits for its picture has no node with this tag and doesn't react.
        Node* const icon = slot ? slot->childByTag(iconTag) : nullptr;
        if (!icon || !GameUtil::isTouchedNode(icon, static_cast<int>(place.x), static_cast<int>(place.y)))
            continue;
        Node* const tip = CMaterialTapTipsLayer::create(m_materials[static_cast<size_t>(i)], nullptr, nullptr, 3);
        if (!tip)
            continue;
        // Centred on the icon, which setIconImage() puts at the same place in the slot.
        tip->setPosition(slot->getContentSize().width / 2, slot->getContentSize().height * iconHeight);
        slot->addChild(tip);
    }
}
