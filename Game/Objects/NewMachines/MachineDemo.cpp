/*
 * Runs a small playable model of one machine: taps choose an option, fill three inputs and empty a
 * tray. Reading the layout supplies the areas and connects the buttons. Work is a chain:
 * startIfReady takes the materials and plays "prepare", a timer later plays "product", the end of
 * that loads the product's own layout and plays "final", and finishProduct fills the tray and
 * tries to start again. m_isWorking is set from the first step to the last, so two chains never
 * overlap.
 */
#include "Game/Objects/NewMachines/MachineDemo.h"

#include "Engine/Base/Array.h"
#include "Engine/Layout/LayoutReader.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Engine/Scene/Director.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/UI/Fx/FX.h"

#include <algorithm>
#include <string_view>

using engine::Node;
using engine::Sprite;

namespace
{
constexpr int capacity = 3;        ///< of each input, and of the tray
constexpr int onlyOnePicture = -1; ///< the tag of an input that has a picture for each number

const std::string machine = "200255";

// Looks in the machine's own folder, "200255_demo/". Callers take an empty answer as a missing
// file.
std::string getFile(const std::string& name)
{
    return QMUtils::getAvailableResourcePath(machine + "_demo/" + name);
}

float getDensity()
{
    return engine::Director::instance()->getContentScaleFactor();
}
}

MachineDemo* MachineDemo::create()
{
    return engine::make<MachineDemo>();
}

MachineDemo::MachineDemo() = default;

MachineDemo::~MachineDemo() = default;

bool MachineDemo::init()
{
    if (!Layer::init())
        return false;
    // The frames are added before the layout is read and before addPicture asks for them by name.
    // A missing sheet doesn't stop the start, a missing layout does.
    if (const std::string sheet = getFile(machine + ".plist"); !sheet.empty())
        engine::SpriteFrameCache::instance()->addFrames(sheet);
    Node* const layout = load(machine + ".ccbi", m_animations);
    if (!layout)
        return false;
    layout->setPosition(0, 0);
    addChild(layout);
    // The layer takes on the layout's anchor and size, so that a parent can place it as it would
    // the layout itself.
    setAnchorPoint(layout->getAnchorPoint());
    setContentSize(layout->getContentSize());
    return true;
}

/// Null for a missing or broken layout.
Node* MachineDemo::load(const std::string& name, engine::Ref<engine::AnimationManager>& animations)
{
    const std::string file = getFile(name);
    if (file.empty())
        return nullptr;
    engine::NodeLoaderLibrary* const loaders = engine::NodeLoaderLibrary::create();
    loaders->add("MachineDemo", MachineDemoLoader::loader());
    engine::AnimationManager* manager = nullptr;
    // With this object as the owner, the reader offers it the named nodes and the buttons'
    // selectors, which is why both callbacks below compare the target with it.
    Node* const layout = engine::LayoutReader::create(loaders)->read(file, this, &manager);
    if (!layout)
        return nullptr;
    // Written only on success; after a failed load the caller's manager is what it was before.
    animations = manager;
    if (getDensity() > 1)
        FX::setRecursiveScale(layout, getDensity(), getDensity());
    return layout;
}

void MachineDemo::onEnter()
{
    Layer::onEnter();
    showOption();
    showInputs();
    showTray();
    // The product's manager exists only while a product's layout is shown, hence the test for
    // null. onExit undoes this, so that no manager reports to a layer that has left the scene.
    for (const auto& animations : {m_animations, m_productAnimations})
        if (animations)
            animations->setDelegate(this);
}

void MachineDemo::onExit()
{
    for (const auto& animations : {m_animations, m_productAnimations})
        if (animations)
            animations->setDelegate(nullptr);
    Layer::onExit();
}

// The layout

bool MachineDemo::onAssignCCBMemberVariable(engine::Object* target, const char* name, Node* node)
{
    if (target != this)
        return false;
    const std::string_view member = name;
    // These are only checked to be sprites and aren't kept, because the pictures are drawn into
    // the areas instead.
    for (const std::string_view button :
         {"optionItemImage", "inputDynamicItemImage", "input1ItemImage", "input2ItemImage", "outputItemImage"})
        if (member == button)
            return dynamic_cast<Sprite*>(node);
    // An area that the layout names but this table lacks is refused with false, and its field
    // stays empty.
    const std::pair<std::string_view, engine::Ref<Node>*> areas[] = {
        {"subAnimationArea", &m_productArea}, {"optionArea", &m_optionArea}, {"inputDynamicArea", &m_dynamicArea},
        {"input1Area", &m_input1Area},        {"input2Area", &m_input2Area}, {"outputArea", &m_outputArea}};
    for (const auto& [known, field] : areas)
        if (member == known)
        {
            *field = node;
            return true;
        }
    return false;
}

engine::MenuHandler MachineDemo::onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name)
{
    const std::string_view selector = name;
    if (target != this)
        return {};
    if (selector == "onOptionClicked")
        return {this, &MachineDemo::onOptionClicked};
    if (selector == "onInputDynamicClicked")
        return {this, &MachineDemo::onInputDynamicClicked};
    if (selector == "onInput1Clicked")
        return {this, &MachineDemo::onInput1Clicked};
    if (selector == "onInput2Clicked")
        return {this, &MachineDemo::onInput2Clicked};
    if (selector == "onOutputClicked")
        return {this, &MachineDemo::onOutputClicked};
    return {};
}

// What it shows

void MachineDemo::addPicture(Node* area, const std::string& frame)
{
    // The frame for product 1 is "200255_product_1.png". If there is no such frame, the picture is
    // left out and the rest goes on.
    Sprite* const picture = Sprite::createWithFrameName(machine + "_" + frame + ".png");
    if (!picture)
        return;
    picture->setScale(getDensity());
    area->addChild(picture);
}

void MachineDemo::showOption()
{
    if (!m_optionArea)
        return;
    m_optionArea->removeAllChildren();
    addPicture(m_optionArea, "inputSelect_" + std::to_string(m_selectedOption));
}

void MachineDemo::showInput(Node* area, const std::string& name, int count)
{
    if (!area)
        return;
    area->removeAllChildren();
    // With a count of 3, an area with the tag draws only picture 2, one without it pictures 0, 1
    // and 2. With a count of 0 the loop doesn't run and the area stays empty.
    for (int i = area->getTag() == onlyOnePicture ? std::max(0, count - 1) : 0; i < count; ++i)
        addPicture(area, name + "_" + std::to_string(i));
}

void MachineDemo::showInputs()
{
    // The dynamic input keeps a count for each option, so its stock waits while another option is
    // chosen. The other two inputs serve all options.
    showInput(m_dynamicArea, "inputDynamic" + std::to_string(m_selectedOption), m_dynamicCounts[m_selectedOption]);
    showInput(m_input1Area, "input2", m_input1Count);
    showInput(m_input2Area, "input0", m_input2Count);
}

void MachineDemo::showTray()
{
    // Stops at the number of holders in the layout if that is below the capacity. Holders beyond
    // the tray's products are only cleared.
    for (int place = 0; m_outputArea && place < std::min(capacity, m_outputArea->getChildren()->count()); ++place)
    {
        auto* const holder = static_cast<Node*>(m_outputArea->getChildren()->objectAtIndex(place));
        holder->removeAllChildren();
        if (static_cast<size_t>(place) < m_tray.size())
            addPicture(holder, "product_" + std::to_string(m_tray[static_cast<size_t>(place)]));
    }
}

// Taps

void MachineDemo::onOptionClicked(engine::Object*)
{
    m_selectedOption = (m_selectedOption + 1) % options;
    // The new option may have its material waiting already. Starting comes before the drawing, so
    // the pictures show what is left afterwards.
    startIfReady();
    showOption();
    showInputs();
}

void MachineDemo::fill(int& count)
{
    // A fourth tap leaves the count at 3. The count refers to the field itself, so startIfReady
    // sees the change.
    count = std::min(capacity, count + 1);
    showInputs();
    startIfReady();
}

void MachineDemo::onInputDynamicClicked(engine::Object*)
{
    fill(m_dynamicCounts[m_selectedOption]);
}

void MachineDemo::onInput1Clicked(engine::Object*)
{
    fill(m_input1Count);
}

void MachineDemo::onInput2Clicked(engine::Object*)
{
    fill(m_input2Count);
}

void MachineDemo::onOutputClicked(engine::Object*)
{
    if (m_tray.empty())
        return;
    // Takes the newest product. The room it leaves can set off work that was held up only by a
    // full tray.
    m_tray.pop_back();
    showTray();
    startIfReady();
}

// Work

void MachineDemo::startIfReady()
{
    constexpr float seconds = 5;
    int& dynamicCount = m_dynamicCounts[m_selectedOption];
    // The product in progress isn't in the tray yet, but as only one is made at a time, a tray of
    // 2 can't grow beyond 3.
    if (m_isWorking || m_tray.size() >= capacity || dynamicCount < 1 || m_input1Count < 1 || m_input2Count < 1)
        return;
    m_isWorking = true;
    // Remembered separately, because the player may choose another option before the product is
    // finished.
    m_workingOption = m_selectedOption;
    --dynamicCount;
    --m_input1Count;
    --m_input2Count;
    showInputs();
    m_animations->runAnimationsForSequenceNamed("prepare");
    // The timer alone leads to the next step; the end of "prepare" is reported too, but
    // completedAnimationSequenceNamed ignores it.
    scheduleOnce({this, &MachineDemo::showProduct}, seconds);
}

void MachineDemo::showProduct(float)
{
    m_animations->runAnimationsForSequenceNamed("product");
}

void MachineDemo::completedAnimationSequenceNamed(const char* name)
{
    const std::string_view sequence = name;
    if (sequence == "product")
    {
        Node* const product = load(machine + "_" + std::to_string(m_workingOption) + ".ccbi", m_productAnimations);
        // With nothing to play, or nowhere to show it, no "final" would ever end, so the product
        // goes straight into the tray and the machine is free again.
        if (!product || !m_productArea || !m_productAnimations)
            return finishProduct();
        // This manager came with the layout just loaded, after onEnter had set the delegates.
        // Without this, the end of "final" wouldn't be reported.
        m_productAnimations->setDelegate(this);
        m_productArea->addChild(product);
        m_productAnimations->runAnimationsForSequenceNamed("final");
    }
    else if (sequence == "final")
    {
        m_productAnimations->setDelegate(nullptr);
        m_productAnimations = nullptr;
        // Empties the area for the next product's layout, which is added rather than exchanged.
        m_productArea->removeAllChildren();
        finishProduct();
    }
}

void MachineDemo::finishProduct()
{
    m_tray.push_back(m_workingOption);
    // Has to come before startIfReady, which refuses while work is on. The product is already in
    // the tray by then, so a third one stops the chain until the player takes one.
    m_isWorking = false;
    showTray();
    startIfReady();
}

// For layouts

MachineDemoLoader* MachineDemoLoader::loader()
{
    return engine::autoreleased(new MachineDemoLoader);
}

// Makes the node for a layout's class "MachineDemo", the name under which load registers this
// loader.
Node* MachineDemoLoader::createNode()
{
    return MachineDemo::create();
}
