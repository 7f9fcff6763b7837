/*
 * Displays a decoration, a road or a building site and runs its animations, growth stages, taps
 * and construction. The constructor chooses between skeleton, site picture, layout and plain
 * picture, which hang on m_baseSprite, and assembleIncompleteUI() later replaces the site. Named
 * animations mostly go through runResourceAnimation(), which hides whether a skeleton or a layout
 * plays them. A layout's endings return through OrnamentDelegate to
 * onResourceAnimationCompleted(), which picks what follows. Upgradable objects ask a script for
 * their stage. Taps pass from ccTouchBegan() to ccTouchEnded() and AreaOnClicked(), which splits
 * them between home and neighbour.
 */
#include "Game/Objects/Decoration/Ornament.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Files/PropertyList.h"
#include "Engine/Platform/Random.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsUtil.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Construction/MaterialSupply.h"
#include "Game/Objects/Machines/AnimationObject.h"
#include "Game/Objects/Machines/AutomationManager.h"
#include "Game/Objects/Machines/FrameAnimation.h"
#include "Game/Objects/MapObjectLayout.h"
#include "Game/Objects/MapOf.h"
#include "Game/Objects/Popups/BubbleAboveArea.h"
#include "Game/Objects/UIFactory.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Fx/FX.h"

#include <cmath>
#include <cstdio>
#include <string_view>
#include <utility>

using engine::Node;
using engine::Sprite;

namespace
{
constexpr const char* upgradeScript = "decoration_upgrades/controller.lua";
// The tag of the layout node whose children are the stages, themselves tagged 1, 2, 3 and on.
constexpr int stageRootTag = 1;

/// The folder with the item's own files, and the start of their names.
std::string folderOf(int itemId)
{
    return QMUtils::getDocumentResourcePath(false, itemId) + "/" + std::to_string(itemId) + "/";
}

bool isAmong(std::string_view text, std::initializer_list<std::string_view> others)
{
    return std::find(others.begin(), others.end(), text) != others.end();
}

bool isRoad(const AreaData* record)
{
    // Either is enough: the record's own type, or an id that the road controller lists.
    return record->getAreaType() == AreaTypeRoad ||
           RoadController::sharedInstance()->isRoadsObjectItemId(record->getId());
}

bool hasLayout(const AreaData* record)
{
    return isAmong(record->getKind(), {"loop", "random", "flags"});
}

float scaleOf(const Sprite* sprite)
{
    return Zentik::CGraphicsUtil::getScaleValueForSprite(sprite);
}

/// What a script answers about an object, when it gives as many numbers as it should.
CLuaHelper::Values askAboutStages(const char* question, int objectId, int count)
{
    CLuaHelper::Values answers;
    CLuaHelper::executeGlobalFunction(upgradeScript, question, {objectId}, answers, count);
    // Too many answers are dropped like too few. Callers thus need to test only for empty before
    // they index up to count.
    if (static_cast<int>(answers.size()) != count)
        answers.clear();
    return answers;
}
}

void OrnamentDelegate::completedAnimationSequenceNamed(const char* name)
{
    m_ornament->onResourceAnimationCompleted(name);
}

Ornament::Ornament(AreaData* record)
    : ContructableAreaBase(record), m_animationDelegate(std::make_unique<OrnamentDelegate>(this))
{
    if (!record)
        return;
    // The skeleton comes first, even for a site: runCCBIAnimation() shows the unfinished state
    // with its "uc" animation instead of another picture.
    if (useSpineResource())
        createSpineUI();
    else if (record->isUnderConstruction())
        createIncompleteUI();
    else
        createCompletedUI();
}

Ornament::~Ornament()
{
    // The manager is counted and may live on, while the delegate object dies with this ornament.
    if (m_animations && m_animations->getDelegate() == m_animationDelegate.get())
        m_animations->setDelegate(nullptr);
}

// The display

void Ornament::createCompletedUI()
{
    // Asked before the layout kinds, so a base of variable size takes its own display whatever its
    // kind.
    if (m_areaData->isVariSizeCombinableBase())
        createSizeChangeableUI();
    else if (hasLayout(m_areaData))
        createCCBIUI();
    else
        createImageUI();
    initBobbing();
}

/// Adds the main picture, scaled and mirrored as the object is.
void Ornament::placeBaseSprite(Sprite* sprite, bool isMirrored)
{
    m_baseSprite = sprite;
    const float scale = scaleOf(sprite);
    // Mirroring negates the x scale and the x offset together. With scale 0.5 and offset 12, a
    // mirrored sprite gets -0.5 and -12.
    const float side = isMirrored ? -1.f : 1.f;
    sprite->setScaleX(side * scale);
    sprite->setScaleY(scale);
    sprite->setPosition(side * static_cast<float>(m_areaData->getOffsetX()),
                        static_cast<float>(m_areaData->getOffsetY()));
    addChild(sprite);
}

void Ornament::createSpineUI()
{
    // A second call would add another base sprite and load the skeleton again.
    if (isSpine())
        return;
    // Must come before loadSpine(), because getSpineRoot() answers with this sprite.
    placeBaseSprite(Sprite::create(), m_areaData->getFlipped() == 1);
    loadSpine(getId());
    chooseAnimationToPlay();
    showReward();
    updateStage(true);
}

void Ornament::createIncompleteUI()
{
    const std::string path = folderOf(getId()) + "incomplete.png";
    Sprite* const site = QMUtils::isImageResourceAvailable(path) ? Sprite::create(path) : nullptr;
    // Without a picture the site has no base sprite, which is why assembleIncompleteUI() checks
    // for one.
    if (!site)
        return;
    placeBaseSprite(site, false);
    const int x = m_areaData->getPosX();
    const int y = m_areaData->getPosY();
    // The content height stands in while there is no map. Otherwise the depth is the screen height
    // between the footprint's two opposite corners.
    float depth = getContentSize().height;
    if (GameMap* const map = mapOf(this))
        depth = std::abs(map->convertToScreen(MapPosition(x, y)).y -
                         map->convertToScreen(MapPosition(x + m_areaData->getSizeX(), y + m_areaData->getSizeY())).y);
    const bool isHigh = Zentik::CGraphicsUtil::convertSizeToPixels(site->getContentSize()).height > depth;
    // A picture higher than its footprint stands on its lower edge, moved down by 0.425 of the
    // depth: a depth of 100 gives y -42.5. A lower one is centred at y 0.
    site->setAnchorPoint({site->getAnchorPoint().x, isHigh ? 0 : 0.5f});
    site->setPosition(static_cast<float>(m_areaData->getOffsetX()), isHigh ? -0.425f * depth : 0);
    initBobbing();
    // placeBaseSprite() was told not to mirror, so the scale is turned here. The x offset keeps
    // its sign, unlike in the finished displays.
    if (m_areaData->getFlipped() > 0)
        site->setScaleX(-site->getScaleX());
}

void Ornament::createCCBIUI()
{
    // An empty carrier for the layout, so that scale and mirroring apply to the whole of it.
    placeBaseSprite(Sprite::create(), m_areaData->getFlipped() == 1);
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    const std::string effects = QMUtils::getAvailableResourcePath("decorations_fx/decorations_fx.plist");
    if (!effects.empty())
        textures->loadTextureSheet(effects.c_str());
    textures->loadTextureSheet("reclaim.plist");
    textures->loadTextureSheet((folderOf(getId()) + std::to_string(getId()) + ".plist").c_str());
    if (const Node* const layout = addLayout())
    {
        // Null when the layout has no stage root; setStage() then plays its timeline but shows and
        // hides nothing.
        m_stageRoot = layout->childByTag(stageRootTag);
        addCommonEffects();
    }
    startAnimating();
    showReward();
    updateStage(true);
}

Node* Ornament::addLayout()
{
    const MapObjectLayout layout = loadMapObjectLayout(folderOf(getId()) + std::to_string(getId()) + ".ccbi", this);
    // The caller gets null, and m_animations stays unset, so later requests for a timeline return
    // false.
    if (!layout.root || !layout.animations)
        return nullptr;
    m_animations = layout.animations;
    m_animations->setDelegate(m_animationDelegate.get());
    const engine::Size size = layout.root->getContentSize();
    layout.root->setPosition(size.width / 2, size.height / 2);
    // The carrier has no picture to take a size from. Its bounding box is what isAreaBaseTouched()
    // measures against.
    m_baseSprite->setContentSize(size);
    m_baseSprite->addChild(layout.root);
    return layout.root;
}

/// Those that move now and then begin after a while.
void Ornament::startAnimating()
{
    constexpr int longestWait = 300;
    // The remainder plus one gives 1 to 300, so decorations placed together don't all start at the
    // same moment.
    if (m_animations && m_areaData->getKind() == "random")
        scheduleOnce({this, &Ornament::runCCBIAnimation}, static_cast<float>(engine::Random::next() % longestWait + 1));
    else
        chooseAnimationToPlay();
}

/// Water and fire that many decorations share, on the nodes that the layout has named.
void Ornament::addCommonEffects()
{
    for (const auto& [host, file] : {std::pair("deco_water", "decorations_fx/decorations_water.ccbi"),
                                     std::pair("deco_fire", "decorations_fx/decorations_fire.ccbi")})
    {
        const std::string path = QMUtils::getAvailableResourcePath(file);
        // An effect's layout may name such nodes, too.
        for (Node* const node : std::exchange(m_effectHosts[host], {}))
        {
            // The layout is read with this object as the receiver, so nodes it names land in
            // m_effectHosts while the loop runs over the list taken out above. A missing file or
            // failed load ends this kind of effect; the next pair is still tried.
            Node* const effect =
                path.empty() ? nullptr
                             : getApp()->getLayoutManager()->loadCCBILayoutFromCache(path.c_str(), this, nullptr, true);
            if (!effect)
                break;
            const engine::Size size = node->getContentSize();
            effect->setPosition(size.width / 2, size.height / 2);
            node->addChild(effect);
        }
    }
    // Drops what effects have added under a name already dealt with, so that water inside water
    // isn't filled without end.
    m_effectHosts.clear();
}

void Ornament::createImageUI()
{
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    Sprite* picture = nullptr;
    if (isRoad(m_areaData))
        picture = textures->spriteWithFileNameSafeToTexSet("blink.png", false); // the ground shows the road
    else
    {
        textures->loadTextureSheetToTexSet((folderOf(getId()) + "texture.plist").c_str());
        picture = textures->spriteWithFrameNameSafe((std::to_string(getId()) + "_1.png").c_str());
    }
    // The empty sprite stands in for a missing picture, as addGround() and the frame animations
    // use m_baseSprite without a check.
    placeBaseSprite(picture ? picture : Sprite::create(), m_areaData->getFlipped() >= 1);
    if (isAviariesPark())
        addAviaries();
    addFrameAnimations();
    showReward();
}

/// The bubble of a decoration that hands something out.
void Ornament::showReward()
{
    if (GlobalData::instance()->isMyFarm() && !isAviariesPark() && canCollectItem())
        checkAndAddItemIcon();
}

void Ornament::addFrameAnimations()
{
    if (!isAmong(m_areaData->getKind(), {"click", "flags", "inviteDecorations", "inviteCollectable"}))
        return;
    // Without a settings file, frames 2 to 8 play for one cycle.
    std::string ranges = "2_8";
    int cycles = 1;
    const std::string id = std::to_string(getId());
    const std::string file = QMUtils::getResourcePath() + "/" + id + "/decoration.plist";
    const engine::Dictionary* const settings =
        QMUtils::fileExistsAtPath(file) ? engine::readPropertyList(file) : nullptr;
    if (settings && settings->count() > 0)
    {
        const auto* const frames = dynamic_cast<engine::String*>(settings->objectForKey("animFrames"));
        const auto* const repeat = dynamic_cast<engine::String*>(settings->objectForKey("repeat"));
        // A file that has entries replaces both defaults, even where a key is missing: no
        // "animFrames" means no animation, and no "repeat" means 0.
        ranges = frames ? frames->text() : "";
        cycles = repeat ? repeat->toInt() : 0;
    }
    if (m_areaData->getKind() == "click")
        addGround();

    // Reads "2_8,10_14" as two ranges: the first part ends at 3, the next starts at 4 and ends at
    // 9, the text's length, and start 10 ends the loop. A part without two numbers is skipped.
    for (size_t start = 0; start < ranges.size();)
    {
        const size_t end = std::min(ranges.find(',', start), ranges.size());
        int first = 0;
        int last = 0;
        if (std::sscanf(ranges.substr(start, end - start).c_str(), "%d_%d", &first, &last) == 2)
            addFrameAnimation(first, last, cycles);
        start = end + 1;
    }
    // With -1 one of the ranges starts at once; otherwise they wait for a tap.
    if (cycles == -1)
        playRandomAnimation();
}

void Ornament::addGround()
{
    Sprite* const ground =
        getApp()->getTextureManager()->spriteWithFileNameSafe((folderOf(getId()) + "ground.png").c_str());
    const float scale = scaleOf(nullptr);
    // The ground is a child of the scaled sprite, so the distances are divided by the scale: at
    // 0.5, 38 and 16 become 76 and 32.
    ground->setPosition(m_baseSprite->getPosition() + engine::Point(38 / scale, 16 / scale));
    // The negative order draws it behind the sprite it belongs to.
    m_baseSprite->addChild(ground, -1);
}

void Ornament::addFrameAnimation(int first, int last, int cycles)
{
    constexpr int mostFrames = 1000;
    engine::Array* const frames = engine::Array::create();
    // The range comes from a file, so its length is bounded: starting at 2, it stops at 1002 at
    // the latest.
    for (int frame = first; frame <= std::min(last, first + mostFrames); ++frame)
        frames->addObject(engine::String::create(std::to_string(frame) + ".png"));
    // Ends on the first picture, the one shown at rest. For 2_8 the list is 2 to 8 and then 1,
    // eight names.
    frames->addObject(engine::String::create("1.png"));
    // adopt() takes over the reference that new starts with; a plain Ref would add one that nobody
    // gives back.
    const auto step = engine::Ref<AnimationObject>::adopt(new AnimationObject);
    step->type = kAnimationTypeFrames;
    step->target = m_baseSprite.get();
    step->frameNames = frames;
    step->frameInterval = 0.16f;
    step->loopCount = cycles;
    step->prefix = std::to_string(getId());
    m_frameAnimations.push_back(engine::Ref<FrameAnimation>::adopt(new FrameAnimation(step)));
    addChild(m_frameAnimations.back(), 1);
}

void Ornament::assembleIncompleteUI()
{
    // A park's time counts from its completion, by the server's clock.
    if (isAviariesPark())
        m_areaData->setStartTime(static_cast<int64_t>(QMGameStateController::getServerTime()));
    // A skeleton shows site and finished object alike, so nothing is rebuilt.
    if (isSpine())
        return playConstructionAnimation();
    // createCompletedUI() puts a new sprite into m_baseSprite. The site's picture would otherwise
    // stay on as a second child.
    if (m_baseSprite)
        m_baseSprite->removeFromParent();
    const int level = m_areaData->getUpgradeLevel();
    createCompletedUI();
    // A base that grows has noted its first level by now, which performCustomActions() is about to count.
    m_areaData->setUpgradeLevel(level);
    // Layouts with an "upgrade" timeline play it with the sound; whatever lacks one gets the
    // general effect on the new sprite.
    if (hasLayout(m_areaData) && runResourceAnimation("upgrade"))
        getApp()->getAudioService()->playEffect("buildMachine.mp3");
    else
        FX::showBuildingUpgradeAnimation(this, m_baseSprite, 0, 0, 1);
}

Node* Ornament::getSpineRoot()
{
    return m_baseSprite;
}

Node* Ornament::getGroundRoot()
{
    return this;
}

// What the layout or the skeleton names

bool Ornament::onAssignCCBMemberVariable(engine::Object* target, const char* name, Node* node)
{
    if (target != this)
        return false;
    const std::string_view member = name;
    const auto has = [member](const char* part) { return member.find(part) != member.npos; };
    // Water and fire may occur several times in a layout, so they are gathered in lists. The other
    // names hold one node, and a repeated name replaces the earlier one.
    if (isAmong(member, {"deco_water", "deco_fire"}))
        m_effectHosts[name].push_back(node);
    else if (has("num_display") || has("child") || has("area") || member == "machine_icon")
        m_namedChildNodes[name] = node;
    return false; // the reader goes on with its own assignment
}

void Ornament::nameSkeletonSlots()
{
    // Fills the names on first need, so the getters can call it freely. A layout has already
    // filled them while it was read.
    if (!isSpine() || !m_namedChildNodes.empty())
        return;
    std::map<std::string, Node*> slots;
    assignSlotMapNode(slots);
    // Slots pass the same filter as a layout's nodes, so that both end up under the same names.
    for (const auto& [name, node] : slots)
        onAssignCCBMemberVariable(this, name.c_str(), node);
}

Node* Ornament::getChildSlotNode(int slot)
{
    // Slot 3 is looked up as "child3".
    return getChildSlotNode(std::to_string(slot).c_str());
}

Node* Ornament::getChildSlotNode(const char* name)
{
    nameSkeletonSlots();
    const auto found = m_namedChildNodes.find(std::string("child") + name);
    return found == m_namedChildNodes.end() ? nullptr : found->second.get();
}

Node* Ornament::getChildNode(const char* name)
{
    nameSkeletonSlots();
    // Only a skeleton's names are looked up here; other displays go straight to the base class.
    const auto found = isSpine() ? m_namedChildNodes.find(name) : m_namedChildNodes.end();
    return found == m_namedChildNodes.end() ? AreaBase::getChildNode(name) : found->second.get();
}

engine::Array* Ornament::getNumDisplayNodes()
{
    constexpr int mostNodes = 99;
    if (!isSpine())
        return AreaBase::getNumDisplayNodes();
    nameSkeletonSlots();
    engine::Array* const nodes = engine::Array::create();
    for (int number = 1; number <= mostNodes; ++number)
    {
        const auto found = m_namedChildNodes.find("num_display" + std::to_string(number));
        // Numbers must follow without a gap: with num_display1, 2 and 4 the answer holds two
        // nodes.
        if (found == m_namedChildNodes.end())
            break;
        found->second->setTag(number);
        nodes->addObject(found->second);
    }
    return nodes;
}

// Animations

bool Ornament::runResourceAnimation(const char* name)
{
    if (isSpine())
        return playSpineAnimation(name, false);
    // False for a missing timeline lets callers try another name, as runCCBIAnimation() does.
    if (!m_animations || !GameUtil::containsTimeline(m_animations, name))
        return false;
    m_animations->runAnimationsForSequenceNamed(name);
    return true;
}

bool Ornament::runAnimation(const char* name)
{
    updateStage(false);
    return runResourceAnimation(name);
}

void Ornament::chooseAnimationToPlay()
{
    // "group" is for an object attached to another. If it isn't attached or has no such animation,
    // it moves as it does alone.
    if (!isObjectAttached() || !runResourceAnimation("group"))
        runCCBIAnimation();
}

void Ornament::runCCBIAnimation(float)
{
    // The second name is tried only if the first isn't there. The unused float lets the scheduler
    // call this method.
    if (!isSpine())
        runResourceAnimation("saodong") || runResourceAnimation("start");
    else if (m_areaData->isUnderConstruction())
        playSpineAnimation("uc", true);
    else
        playSaodongAnimation();
}

void Ornament::onResourceAnimationCompleted(const char* name)
{
    constexpr float randomPause = 300;
    const std::string played = name; // the next animation may end this one's entry
    const std::string kind = m_areaData->getKind();
    // A lifted object goes on to "move_on" below until it is put down; "move_down" returns it to
    // its usual movement.
    if (played == "group" || played == "move_down")
        chooseAnimationToPlay();
    else if (played == "move_up")
        playMoveOnAnimation();
    else if (played.starts_with("saodong") || isAmong(played, {"start", "idle", "upgrade", "click"}))
    {
        // "loop" and "flags" go on at once, "random" rests for 300 first, and other kinds stop. A
        // stage's timeline, such as "2", isn't in the list and starts nothing after it.
        if (kind == "loop" || kind == "flags")
            chooseAnimationToPlay();
        else if (kind == "random")
            scheduleOnce({this, &Ornament::runCCBIAnimation}, randomPause);
    }
    // The script hears of the end last, when a following animation may already have begun.
    if (m_completedScript.getId() > 0)
        m_completedScript.call({this, engine::String::create(played)});
}

void Ornament::playRandomAnimation()
{
    const auto isPlaying = [](const auto& animation) { return animation->isInProgress(); };
    // One at a time, since they share the same sprite. The test for empty also keeps the remainder
    // below from dividing by zero.
    if (m_frameAnimations.empty() || std::any_of(m_frameAnimations.begin(), m_frameAnimations.end(), isPlaying))
        return;
    m_frameAnimations[static_cast<size_t>(engine::Random::next()) % m_frameAnimations.size()]->startAnimation();
}

void Ornament::playMoveOnAnimation()
{
    // A skeleton has no manager here and leaves its lifted movement to SpineAreaBase.
    if (!m_animations)
        return;
    runResourceAnimation("move_on");
    updateStage(false);
}

void Ornament::playMoveUpAnimation()
{
    getApp()->getAudioService()->playEffect("liftMachine.mp3");
    if (isSpine())
        SpineAreaBase::playMoveUpAnimation();
    else
        runResourceAnimation("move_up");
    // Chooses the visible stage parts again once the timeline has started, without playing the
    // stage's own timeline, which would replace it.
    updateStage(false);
}

void Ornament::playMoveDownAnimation()
{
    if (isSpine())
        SpineAreaBase::playMoveDownAnimation();
    else
        runResourceAnimation("move_down");
    updateStage(false);
}

void Ornament::addMoveSelectionPopup(bool isNew, bool isPlacing)
{
    AreaBase::addMoveSelectionPopup(isNew, isPlacing);
    playMoveUpAnimation();
}

void Ornament::setObjectHighlight(bool highlight)
{
    // Asked before the base class changes the highlight.
    if (!highlight && isPutDownByPlayer(this))
        playMoveDownAnimation();
    AreaBase::setObjectHighlight(highlight);
}

void Ornament::objectAttached(AreaBase* base)
{
    AreaBase::objectAttached(base);
    GameMap* const map = mapOf(this);
    const bool isEditing = map && map->getMapEditLayer();
    // While the map is edited, the object goes straight to its usual movement without being set
    // down.
    if (!isEditing)
        playMoveDownAnimation();
    // A layout outside editing isn't sent on here: the end of "move_down" does that through the
    // delegate.
    if (isEditing || isSpine())
        chooseAnimationToPlay();
}

void Ornament::objectDetached()
{
    // The base class goes first, so that the choice below is made for an object already detached.
    AreaBase::objectDetached();
    if (isSpine())
        chooseAnimationToPlay();
}

void Ornament::setHide(bool hide)
{
    AreaBase::setHide(hide);
    if (m_animations)
        m_animations->setFakeMode(hide);
}

// Stages

bool Ornament::isUpgradable() const
{
    return m_areaData && m_areaData->isUpgradable();
}

void Ornament::updateStage(bool play)
{
    if (!isUpgradable())
        return;
    const CLuaHelper::Values answers = askAboutStages("Decoration_getStageAndLevel", getObjectId(), 2);
    // The script's first number is one above the stage: 3 shows stage 2. Without a proper answer
    // it is stage 1.
    setStage(answers.empty() ? 1 : CLuaHelper::getIntValue(answers[0]) - 1, play);
}

void Ornament::setStage(int stage, bool play)
{
    constexpr int growingCastle = 66001; ///< keeps what it had before
    // Timelines are named by the bare number. This comes before the check for a stage root, so
    // skeletons play theirs, too.
    if (play)
        runResourceAnimation(std::to_string(stage).c_str());
    if (!m_stageRoot)
        return;
    const CLuaHelper::Values answers = askAboutStages("Decoration_getStageNum", getObjectId(), 1);
    if (answers.empty())
        return;
    int count = CLuaHelper::getIntValue(answers[0]);
    // A script's 0 means as many stages as the root has children.
    if (count == 0)
        count = m_stageRoot->getChildren()->count();
    // At stage 2 of 4, usually just part 2 is visible; the castle shows parts 1 and 2. Tags
    // without a node are passed over.
    for (int number = 1; number <= count; ++number)
        if (Node* const part = m_stageRoot->childByTag(number))
            part->setVisible(getId() == growingCastle ? number <= stage : number == stage);
}

// Life

void Ornament::onEnter()
{
    ContructableAreaBase::onEnter();
    initView();
    if (m_animations)
        m_animations->setDelegate(m_animationDelegate.get());
    // Connected on the map only; onExit() has to undo it, or the signal would reach an object that
    // has left.
    getApp()->getEventCenter()->sigExpandTile.connect(this, &Ornament::respondMapTileUnlocked);
}

void Ornament::onExit()
{
    if (m_animations)
        m_animations->setDelegate(nullptr);
    getApp()->getEventCenter()->sigExpandTile.disconnect(this);
    ContructableAreaBase::onExit();
}

// Taps

/// The picture rises above the tiles. It counts, too, where it hides nothing but ground.
bool Ornament::isAreaBaseTouched(const engine::Point& point)
{
    if (isTouched(point))
        return true;
    GameMap* const map = mapOf(this);
    // Roads lie flat and need no more than the first test. Tall objects give way while the map
    // shows them transparent.
    if (!map || !m_baseSprite || isRoad(m_areaData) ||
        (map->isTallObjectTranparent() && m_areaData->getBoolValue("tall_object")))
        return false;
    // Whatever stands on the tile under the finger goes first, unless it is a road or water.
    const AreaBase* const hidden = map->getMapObjByPos(point);
    if (hidden && !isRoad(hidden->m_areaData) && hidden->m_areaData->getType() != "water")
        return false;
    // Pictures seldom fill their corners.
    const engine::Rect box = m_baseSprite->getBoundingBox();
    // Distances from the middle are taken as shares of width and height, which makes an ellipse
    // inside the box. In a box of 100 by 200, a point 30 and 60 away gives 0.42 and counts; 40 and
    // 80 gives 0.57 and doesn't.
    const engine::Point local = convertToNodeSpaceAR(point);
    return std::hypot((local.x - box.midX()) / box.size.width, (local.y - box.midY()) / box.size.height) < 0.5f;
}

bool Ornament::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    if (!AreaBase::ccTouchBegan(touch, event))
        return false;
    GameMap* const map = mapOf(this);
    if ((isRoad(m_areaData) && map->getState() == GameMapState_plow) || map->isBatchActionEnabled() ||
        AutomationManager::instance()->isAutomationPanelVisible())
        return false;
    // Cleared at the start of a touch; a single move event is enough to make it no tap.
    touchMoved = false;
    map->setAreaBaseHandledTouch(true);
    return true;
}

void Ornament::ccTouchMoved(engine::Touch* touch, engine::Event* event)
{
    touchMoved = true;
    AreaBase::ccTouchMoved(touch, event);
}

void Ornament::ccTouchEnded(engine::Touch* touch, engine::Event* event)
{
    const GameMap* const map = mapOf(this);
    if (map && map->isBatchActionEnabled())
        return;
    if (!touchMoved && isAreaBaseTouched(touch))
        AreaOnClicked(touch);
    AreaBase::ccTouchEnded(touch, event);
}

void Ornament::AreaOnClicked(engine::Object* touch)
{
    if (GlobalData::instance()->isNeighbor())
        return AreaOnClickedInNeighbor();
    // Selection happens even if a child machine then takes the tap for itself.
    selectOnMap();
    if (!handleChildMachine(dynamic_cast<engine::Touch*>(touch)))
        AreaOnClickedAtHome();
}

void Ornament::selectOnMap()
{
    GameMap* const map = mapOf(this);
    if (!map)
        return;
    // Noted for any type, while the selection below is limited to three.
    map->setLastTapedItem(this);
    if (!isAmong(m_areaData->getType(), {"decorations", "collectable", "road"}))
        return;
    // Putting into storage needs the object's consent first; in other states it isn't asked.
    if (map->getState() != GameMapState_storage || checkBeforeStorage())
        map->onMapObjSelected(this);
}

void Ornament::AreaOnClickedInNeighbor()
{
    const GameMap* const map = mapOf(this);
    // A neighbour's site opens the material panel. Otherwise children may be cleaned or collected,
    // and the notice appears if there was nothing to do.
    if (m_areaData->isUnderConstruction() && map && map->getState() == GameMapState_normal)
        openIncompleteUI();
    else if (!handleCleanOrCollectChildCollectable())
        showTextAnimation(Zentik::localized("neighbor_is_not_seed"), false, false);
}

void Ornament::AreaOnClickedAtHome()
{
    const GameMap* const map = mapOf(this);
    if (map && map->getState() == GameMapState_normal)
    {
        // The first match wins: building, then children, then its own product, then upgrading.
        // Only a plain decoration plays "click" and shows its name.
        if (m_areaData->isUnderConstruction())
            openIncompleteUI();
        else if (handleCleanOrCollectChildCollectable())
            return;
        else if (m_isCollectable)
            tryCollecting();
        else if (isUpgradable())
            CLuaHelper::executeGlobalFunction(upgradeScript, "Decoration_openUI", {getObjectId()});
        else
        {
            runResourceAnimation("click");
            showTextAnimation(m_areaData->getName().c_str(), false, false);
            playRandomAnimation();
        }
    }
    if (!touchMoved)
        runBobbingAnimation(false);
}

void Ornament::openIncompleteUI()
{
    showMaterialPanel(this);
}

// Construction

int Ornament::canUseMaterial(int itemId)
{
    // On a locked tile nothing can be delivered, whatever is still needed.
    return isInLockedTile() ? 0 : AreaBase::canUseMaterial(itemId);
}

void Ornament::useMaterial(int itemId, int count)
{
    addMaterial(*m_areaData, itemId, count);
    // Until the last material is in, a delivery does no more than add to the record.
    if (!checkIfComplete())
        return;
    if (m_areaData->isUnderConstruction())
    {
        // Assembled before the flag is cleared, so the code run from here still sees a site.
        UIFactory::assembleAreaBase(this);
        setUnderConstruction(false);
        if (!m_areaData->isVariSizeCombinableBase()) // these save it with their level
            saveLevel(0);
    }
    // Raised just for the call below, which runs for a first building and for later levels alike.
    m_isDelivering = true;
    performCustomActions(1);
    m_isDelivering = false;
}

void Ornament::startLevelUpUIAction()
{
    AreaBase::startLevelUpUIAction();
    // Stays -1 when the new level asks for no product. Of several such conditions the first
    // counts.
    int produced = -1;
    for (const UpgradeCond& condition : m_areaData->getCurrRequiredMaterials()->getConditions())
        if (condition.type == kRequireProduceItem)
        {
            produced = condition.item_id;
            break;
        }
    m_areaData->setCurrProduceItemId(produced);
    // The count starts again from 0, so earlier production doesn't count towards this level.
    m_areaData->setCurrProduceCount(0);
}

// Registered during static initialisation. Scripts call by these strings, so renaming a method
// here means keeping its string or changing the scripts.
static const auto binding = engine::ScriptClass<Ornament, AreaBase>("Game", "Ornament")
                                .method("removeBubble", &Ornament::removeBubble)
                                .method("runAnimation", &Ornament::runAnimation)
                                .method("setAnimationCompletedHandler", &Ornament::setAnimationCompletedHandler)
                                .method("setStage", &Ornament::setStage);
