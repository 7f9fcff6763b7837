/*
 * Turns a layout, a property list that describes a tree of nodes, into live engine nodes. The
 * reader loads the document, checks its version and hands the root description to a Builder that
 * lives for this one call. For each description the Builder makes a node by its class, places it,
 * dresses it with what suits its real type, and then does the same for the children. Properties
 * stands between the two and gives defaults for values that are missing or of the wrong type. A
 * delegate may supply nodes of custom classes and decide whether a file's measures are rescaled.
 */
#include "Framework/UI/PanelCCBReader.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Files/Files.h"
#include "Engine/Files/PropertyList.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Particle/ParticleSystem.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/Texture.h"
#include "Engine/Scene/ColorLayer.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Text/Label.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "engine-additions/PkmzManager.h"

using namespace engine;

namespace
{
// Layouts with a higher fileVersion are refused. One without a version reads as 0 and is accepted.
constexpr int newestVersion = 1;

/// These sheets are in memory whenever a panel shows a picture of them.
constexpr std::string_view residentSheets[] = {"65020.plist", "93.plist", "100249.plist"};

/// What a layout says about a node. All simple values are texts; what is missing is 0, false or empty.
class Properties
{
public:
    // Takes null or an object of another type too: the cast then leaves m_values null, and every
    // getter falls back to its default. The dictionary is only borrowed, so the document must
    // outlive this object.
    explicit Properties(Object* dictionary) : m_values(dynamic_cast<Dictionary*>(dictionary)) {}

    // True for a value of any type, even one that the getters would read as 0. It tells "not
    // given" from "given as 0".
    bool has(const char* key) const { return m_values && m_values->objectForKey(key); }

    // Null when the key is missing or holds something other than a text, for callers that must
    // tell this from an empty text.
    const String* find(const char* key) const
    {
        return m_values ? dynamic_cast<String*>(m_values->objectForKey(key)) : nullptr;
    }
    std::string text(const char* key) const
    {
        const String* const value = find(key);
        return value ? value->text() : "";
    }
    int integer(const char* key) const
    {
        const String* const value = find(key);
        return value ? value->toInt() : 0;
    }
    float number(const char* key) const
    {
        const String* const value = find(key);
        return value ? value->toFloat() : 0;
    }
    bool truth(const char* key) const { return integer(key) != 0; }
    // Keeps the low eight bits, so a layout should stay within 0 to 255: 256 becomes 0 and 300
    // becomes 44.
    uint8_t byte(const char* key) const { return static_cast<uint8_t>(integer(key)); }

    // Points, colours and blend functions are lists of texts, read by position: a list of "10" and
    // "20" gives x 10 and y 20.
    Point point(const char* key) const { return {member(key, 0).toFloat(), member(key, 1).toFloat()}; }
    Color3B color(const char* key) const
    {
        const auto part = [&](int index) { return static_cast<uint8_t>(member(key, index).toInt()); };
        return {part(0), part(1), part(2)};
    }
    // Keeps the parts as floats, as the particle colours need them, whereas color() cuts each part
    // to a whole byte.
    Color4F colorWithAlpha(const char* key) const
    {
        const auto part = [&](int index) { return member(key, index).toFloat(); };
        return {part(0), part(1), part(2), part(3)};
    }
    BlendFunc blendFunc() const
    {
        const auto factor = [&](int index) { return static_cast<unsigned>(member("blendFunc", index).toInt()); };
        return {factor(0), factor(1)};
    }

private:
    const String& member(const char* key, int index) const
    {
        // Static, because the function returns a reference that must still be valid after it ends.
        static const String nothing;
        const auto* const list = m_values ? dynamic_cast<Array*>(m_values->objectForKey(key)) : nullptr;
        const auto* const value = list ? dynamic_cast<String*>(list->objectAtIndex(index)) : nullptr;
        return value ? *value : nothing;
    }

    Dictionary* m_values;
};

// Pairs a key of the layout with the setter that takes its value, so that dressParticles can run
// through tables. A new value of this kind needs only a new row.
struct ParticleNumber
{
    const char* key;
    void (ParticleSystem::*set)(float);
};

/// All of these lose their fractions.
constexpr ParticleNumber particleNumbers[] = {
    {"startSize", &ParticleSystem::setStartSize}, {"startSizeVar", &ParticleSystem::setStartSizeVar},
    {"endSize", &ParticleSystem::setEndSize},     {"endSizeVar", &ParticleSystem::setEndSizeVar},
    {"startSpin", &ParticleSystem::setStartSpin}, {"startSpinVar", &ParticleSystem::setStartSpinVar},
    {"endSpin", &ParticleSystem::setEndSpin},     {"endSpinVar", &ParticleSystem::setEndSpinVar},
};
// Applied only in emitter mode 0. The other modes take radiusNumbers instead.
constexpr ParticleNumber gravityNumbers[] = {
    {"angle", &ParticleSystem::setAngle},
    {"angleVar", &ParticleSystem::setAngleVar},
    {"speed", &ParticleSystem::setSpeed},
    {"speedVar", &ParticleSystem::setSpeedVar},
    {"tangentialAccel", &ParticleSystem::setTangentialAccel},
    {"tangentialAccelVar", &ParticleSystem::setTangentialAccelVar},
    {"radialAccel", &ParticleSystem::setRadialAccel},
    {"radialAccelVar", &ParticleSystem::setRadialAccelVar},
};
constexpr ParticleNumber radiusNumbers[] = {
    {"startRadius", &ParticleSystem::setStartRadius},
    {"startRadiusVar", &ParticleSystem::setStartRadiusVar},
    {"endRadius", &ParticleSystem::setEndRadius},
    {"endRadiusVar", &ParticleSystem::setEndRadiusVar},
    {"rotatePerSecond", &ParticleSystem::setRotatePerSecond},
    {"rotatePerSecondVar", &ParticleSystem::setRotatePerSecondVar},
};

// Falls back in two steps: the placeholder picture, then a sprite without a picture. Menu items
// and layouts thus get a sprite to work with even when the placeholder can't be loaded.
Sprite* orMissingPicture(Sprite* sprite)
{
    if (!sprite)
        sprite = Sprite::create("missing-texture.png");
    return sprite ? sprite : Sprite::create();
}

/// Builds the nodes of one layout.
class Builder
{
public:
    Builder(const MenuHandler& handler, IPanelCCBReaderDelegate* delegate, bool rescales)
        : m_handler(handler), m_delegate(delegate), m_rescales(rescales)
    {
    }

    // Calls itself through addChild, so the depth of the layout is the depth of the calls. A
    // description that is no dictionary or has an unknown class gives null, and its children are
    // dropped with it. The class stands beside "properties" in the description, not inside it.
    Node* build(Object* description) const
    {
        const auto* const source = dynamic_cast<Dictionary*>(description);
        if (!source)
            return nullptr;
        const Properties properties(source->objectForKey("properties"));
        const std::string kind = Properties(description).text("class");
        Node* const node = make(kind, properties);
        if (!node)
            return nullptr;
        place(*node, properties);
        // Plain nodes skip this step, since values missing from their description would read as 0
        // and, for a custom Layer, switch its touches off.
        if (kind != "node") // it may be of any class
            dress(node, properties);
        if (const auto* const children = dynamic_cast<Array*>(source->objectForKey("children")))
        {
            for (Object* child : *children)
                addChild(*node, child);
        }
        return node;
    }

private:
    void addChild(Node& parent, Object* description) const
    {
        Node* const child = build(description);
        if (!child)
            return;
        // The cast needs no check: build() returned a node, so the description is a dictionary.
        const Properties properties(static_cast<Dictionary*>(description)->objectForKey("properties"));
        parent.addChild(child, properties.integer("zOrder"));
    }

    Node* make(const std::string& kind, const Properties& properties) const
    {
        if (kind == "node")
            return makeNode(properties);
        if (kind == "sprite")
            return makeSprite(properties);
        if (kind == "menuItem")
            return makeMenuItem(properties);
        if (kind == "menu")
            return Menu::create();
        if (kind == "label")
            return makeLabel(properties);
        if (kind == "layer")
            return Layer::create();
        if (kind == "colorLayer")
            return ColorLayer::create({0, 0, 0, 255});
        if (kind == "gradientLayer")
            return GradientLayer::create({0, 0, 0, 255}, {0, 0, 0, 255});
        // Null for an unknown class makes build() leave out that branch, while its siblings are
        // still built.
        return kind == "particles" ? makeParticles(properties) : nullptr;
    }

    // The delegate gets null as the name when the layout gives no customClass, so it must expect
    // that. A null answer means that the caller makes the usual node.
    Node* makeCustom(const Properties& properties, const std::string& frame) const
    {
        const String* const name = properties.find("customClass");
        return m_delegate ? m_delegate->createCustomClassWithName(name ? name->c_str() : nullptr, frame.c_str())
                          : nullptr;
    }

    Node* makeNode(const Properties& properties) const
    {
        Node* const custom = makeCustom(properties, "");
        return custom ? custom : Node::create();
    }

    Node* makeSprite(const Properties& properties) const
    {
        const std::string picture = properties.text("spriteFile");
        const std::string sheet = properties.text("spriteFramesFile");
        // Without a sheet the picture is a file of its own, and the delegate isn't asked:
        // customClass counts only for sprites from a sheet.
        if (sheet.empty())
            return orMissingPicture(Sprite::create(picture));

        // The sheet is loaded before the delegate is asked, so that a custom sprite can already
        // find its frame.
        if (std::find(std::begin(residentSheets), std::end(residentSheets), sheet) == std::end(residentSheets))
            loadSheet(sheet);
        if (Node* const custom = makeCustom(properties, picture))
            return custom;
        return orMissingPicture(Zentik::getEngine()->getTextureManager()->spriteWithFrameNameSafe(picture.c_str()));
    }

    /// Nearly all pictures of a layout are in one sheet, and each look for its file takes time.
    void loadSheet(const std::string& sheet) const
    {
        // Remembers one sheet only. The order A, A, B, A loads A twice and B once. Resident sheets
        // of sprites don't come through here and so don't disturb the memory.
        if (sheet != m_lastSheet)
            Zentik::getEngine()->getTextureManager()->loadTextureSheet(sheet.c_str());
        m_lastSheet = sheet;
    }

    static Label* makeLabel(const Properties& properties)
    {
        constexpr float usualSize = 20;
        const std::string text = properties.text("string");
        // An "opacity" of 24 gives a label of size 24 in the font of the layout. With 0 or no
        // value the size is 20 and the layout's font is ignored.
        const int size = properties.integer("opacity"); // where the editor puts it
        return size > 0 ? Label::create(text, properties.text("fontFile"), static_cast<float>(size))
                        : Label::create(text, "", usualSize);
    }

    Node* makeMenuItem(const Properties& properties) const
    {
        Zentik::CTextureManager* const textures = Zentik::getEngine()->getTextureManager();
        const std::string sheet = properties.text("spriteFramesFile");
        if (!sheet.empty())
            loadSheet(sheet);
        // Used for the three states of the item, which share one sheet. A state whose picture
        // isn't found gets the placeholder.
        const auto picture = [&](const char* key)
        {
            const std::string name = properties.text(key);
            return orMissingPicture(sheet.empty() ? Sprite::create(name)
                                                  : textures->spriteWithFrameNameSafe(name.c_str()));
        };
        // Every item of the layout gets the same handler, the one passed to the reader.
        return MenuItemSprite::create(picture("spriteFileNormal"), picture("spriteFileSelected"),
                                      picture("spriteFileDisabled"), m_handler);
    }

    static Node* makeParticles(const Properties& properties)
    {
        constexpr unsigned mostParticles = 2048;
        // The number given here is that of creation; dressParticles sets the layout's own
        // totalParticles afterwards.
        ParticleSystem* const particles = ParticleSystem::create(mostParticles);
        // A sprite finds its picture inside a larger texture too.
        if (const Sprite* const picture = Sprite::create(properties.text("spriteFile")))
            particles->setTextureWithRect(picture->getTexture(), picture->getTextureRect());
        return particles;
    }

    Point rescaled(const Point& point) const
    {
        // Off when the delegate says that the file needs no resizing; positions and sizes are then
        // taken as written.
        if (!m_rescales)
            return point;
        const Zentik::CGraphicsContext* const graphics = Zentik::getEngine()->getGraphicsContext();
        return Point(graphics->adjustedScale(point.x), graphics->adjustedScale(point.y)) * graphics->getDesignScale();
    }

    void place(Node& node, const Properties& properties) const
    {
        node.setPosition(rescaled(properties.point("position")));
        // Sprites keep the size that their picture or text gives them.
        if (!dynamic_cast<Sprite*>(&node)) // a label is one too
        {
            const Point size = rescaled(properties.point("contentSize"));
            node.setContentSize({size.x, size.y});
        }
        // Missing values count as 0 here too: a layout that leaves out scaleX, scaleY or visible
        // gets a node that can't be seen.
        node.setScaleX(properties.number("scaleX"));
        node.setScaleY(properties.number("scaleY"));
        node.setAnchorPoint(properties.point("anchorPoint"));
        node.setRotation(properties.number("rotation"));
        node.setVisible(properties.truth("visible"));
        node.setTag(properties.integer("tag"));
    }

    static void dress(Node* node, const Properties& properties)
    {
        // Stands apart from the chain below, because a colour layer is a Layer as well and needs
        // both steps.
        if (auto* const layer = dynamic_cast<Layer*>(node))
        {
            layer->setTouchEnabled(properties.truth("touchEnabled"));
            layer->setAccelerometerEnabled(properties.truth("accelerometerEnabled"));
        }
        // Label must come before Sprite, as it is one: dressSprite would take the label's font
        // size for its opacity, and a label of size 24 would be almost transparent.
        if (auto* const layer = dynamic_cast<ColorLayer*>(node))
            dressColorLayer(*layer, properties);
        else if (auto* const label = dynamic_cast<Label*>(node))
            label->setColor(properties.color("color"));
        else if (auto* const sprite = dynamic_cast<Sprite*>(node))
            dressSprite(*sprite, properties);
        else if (auto* const item = dynamic_cast<MenuItem*>(node))
            item->setEnabled(properties.truth("isEnabled"));
        else if (auto* const particles = dynamic_cast<ParticleSystem*>(node))
            dressParticles(*particles, properties);
    }

    static void dressColorLayer(ColorLayer& layer, const Properties& properties)
    {
        layer.setColor(properties.color("color"));
        layer.setOpacity(properties.byte("opacity"));
        // Set only when given. Otherwise both factors would be 0 and replace the layer's own
        // blending.
        if (properties.has("blendFunc"))
            layer.setBlendFunc(properties.blendFunc());
        auto* const gradient = dynamic_cast<GradientLayer*>(&layer);
        if (!gradient)
            return;
        // The gradient starts with the same "opacity" that the whole layer has just received; only
        // its end has a value of its own.
        gradient->setStartOpacity(properties.byte("opacity"));
        gradient->setEndColor(properties.color("endColor"));
        gradient->setEndOpacity(properties.byte("endOpacity"));
        gradient->setVector(properties.point("vector"));
    }

    static void dressSprite(Sprite& sprite, const Properties& properties)
    {
        sprite.setOpacity(properties.byte("opacity"));
        sprite.setColor(properties.color("color"));
        sprite.setFlipX(properties.truth("flipX"));
        sprite.setFlipY(properties.truth("flipY"));
        Texture* const texture = sprite.getTexture();
        // Textures known to PkmzManager keep the blending they came with, whatever the layout
        // says. The test for null comes first because a sprite may have no texture.
        const bool hasOwnBlending = texture && PkmzManager::getInstance()->isPkmzTexture(texture->getName());
        if (properties.has("blendFunc") && !hasOwnBlending)
            sprite.setBlendFunc(properties.blendFunc());
    }

    static void dressParticles(ParticleSystem& particles, const Properties& properties)
    {
        // Works for tables of any length. Values are read as whole numbers, so a speed of "12.7"
        // is set as 12.
        const auto set = [&](const auto& numbers)
        {
            for (const ParticleNumber& number : numbers)
                (particles.*number.set)(static_cast<float>(properties.integer(number.key)));
        };
        // Must come before the branch below, which reads the mode back from the system. A missing
        // mode is 0, that is, gravity.
        particles.setEmitterMode(properties.integer("emitterMode"));
        particles.setEmissionRate(properties.number("emissionRate"));
        particles.setDuration(properties.number("duration"));
        particles.setPosVar(properties.point("posVar"));
        // The lower bound comes before the cast: -1 as an unsigned number would ask for more than
        // four billion particles.
        particles.setTotalParticles(static_cast<unsigned>(std::max(0, properties.integer("totalParticles"))));
        particles.setLife(properties.number("life"));
        particles.setLifeVar(properties.number("lifeVar"));
        set(particleNumbers);
        particles.setStartColor(properties.colorWithAlpha("startColor"));
        particles.setStartColorVar(properties.colorWithAlpha("startColorVar"));
        particles.setEndColor(properties.colorWithAlpha("endColor"));
        particles.setEndColorVar(properties.colorWithAlpha("endColorVar"));
        if (properties.has("blendFunc"))
            particles.setBlendFunc(properties.blendFunc());
        if (particles.getEmitterMode() == 0)
        {
            particles.setGravity(properties.point("gravity"));
            set(gravityNumbers);
        }
        else
            set(radiusNumbers);
        particles.setPositionType(ParticleSystem::PositionType::Grouped);
    }

    MenuHandler m_handler;
    // Borrowed and may be null; makeCustom checks it.
    IPanelCCBReaderDelegate* m_delegate;
    bool m_rescales;
    // Mutable, since building is const but must note the last sheet. It starts empty for each
    // layout.
    mutable std::string m_lastSheet;
};

// Made on first use, so it doesn't depend on the order in which the program's statics are
// initialised.
Ref<PanelCCBReader>& sharedReader()
{
    static Ref<PanelCCBReader> reader;
    return reader;
}
}

PanelCCBReader* PanelCCBReader::getInstance()
{
    Ref<PanelCCBReader>& reader = sharedReader();
    if (!reader)
        reader = Ref<PanelCCBReader>::adopt(new PanelCCBReader);
    return reader;
}

// Lets go of the shared reader; the next getInstance() makes a new one. Don't keep the old pointer
// across this call.
void PanelCCBReader::dispose()
{
    sharedReader() = nullptr;
}

Node* PanelCCBReader::nodeGraphFromFile(const char* file, const MenuHandler& handler)
{
    if (!file)
        return nullptr;
    // The delegate is asked with the name as the caller gave it, not the full path. Without a
    // delegate every file is rescaled.
    const bool rescales = !m_delegate || m_delegate->panelResizeNecessary(file);
    return build(readPropertyList(Files::fullPath(file)), handler, rescales);
}

Node* PanelCCBReader::nodeGraphFromDictionary(Dictionary* document, const MenuHandler& handler)
{
    // There is no file name to ask the delegate about, so a dictionary is always rescaled.
    return build(document, handler, true);
}

Node* PanelCCBReader::build(Dictionary* document, const MenuHandler& handler, bool rescales)
{
    // The order matters: the version is read only once the document is known to exist. Null is
    // also the answer when "nodeGraph" is missing.
    if (!document || Properties(document).integer("fileVersion") > newestVersion)
        return nullptr;
    return Builder(handler, getDelegate(), rescales).build(document->objectForKey("nodeGraph"));
}

Scene* PanelCCBReader::sceneWithNodeGraphFromFile(const char* file, const MenuHandler& handler)
{
    Scene* const scene = Scene::create();
    scene->addChild(nodeGraphFromFile(file, handler));
    return scene;
}
