package com.zentik.meadowrun.Native;

import android.content.Context;
import com.sun.management.OperatingSystemMXBean;
import com.zentik.meadowrun.Meadowrun;
import com.zentik.meadowrun.engine.Surface;
import com.zentik.meadowrun.host.Calls;
import com.zentik.meadowrun.host.Desktop;
import java.io.IOException;
import java.io.InputStream;
import java.lang.management.ManagementFactory;
import java.net.InetAddress;
import java.net.UnknownHostException;
import java.nio.charset.StandardCharsets;
import java.nio.file.Files;
import java.nio.file.Path;
import java.nio.file.StandardCopyOption;
import java.security.GeneralSecurityException;
import java.util.Arrays;
import java.util.Base64;
import java.util.Locale;
import java.util.stream.Stream;
import java.util.zip.ZipEntry;
import java.util.zip.ZipInputStream;
import javax.crypto.Mac;
import javax.crypto.spec.SecretKeySpec;

/** Everything that the game asks of its device. */
public final class NQMUtils {
    private static final String VERSION = System.getProperty("meadowrun.version", "1.0.0");
    private static final String PROXY = System.getProperty("meadowrun.proxy", "");
    /** "-Dmeadowrun.wifi=false" is a phone on its way, where the player pays for what he fetches. */
    private static final boolean HAS_WIFI = Boolean.parseBoolean(System.getProperty("meadowrun.wifi", "true"));
    private static final String NEVER_ENCODED = "-._~!'()*";
    private static final long MEGABYTE = 1 << 20;
    private static final long USUAL_CPU_FREQUENCY = 2_000_000_000L;

    private NQMUtils() {}

    // What the library hears from here.

    public static native void onMessageButtonClick(long delegate, int tag, int button, long userData);

    public static native boolean getCanPlay();

    public static native String getNativeLocStr(String key);

    public static native void setPerformResumeLightLoad(boolean perform);

    public static native void setOpenUrl(String url);

    public static native void setDeepLinkParams(String name, String value);

    // The device

    public static String getMacAddress() {
        return Calls.note(() -> {
            final String digits = Desktop.identity("mac", "0000000001", 10);
            return "02" + digits.replaceAll("(..)", ":$1");
        });
    }

    public static String getSerialNumber() {
        return Calls.note(() -> Desktop.identity("serial", "TEST0001", 12));
    }

    public static String getAndroidId() {
        return Calls.note(() -> Desktop.identity("android", "0123456789abcdef", 16));
    }

    public static String getUUID() {
        return Calls.note(() -> Desktop.identity("uuid", "0123456789abcdef0123456789abcdef", 32));
    }

    public static String getDeviceOS() {
        return Calls.note(() -> System.getProperty("os.version"));
    }

    /**
     * For a "GT-I" the game decodes compressed pictures as it reads them. Without a graphics card, each look into one
     * would decode a part of it: eight frames a second.
     */
    public static String getDeviceModel() {
        return Calls.note(() -> System.getProperty("meadowrun.model", "GT-I Desktop"));
    }

    public static String getCountryCode() {
        return Calls.note(() -> {
            final String country = Locale.getDefault().getCountry();
            return country.isEmpty() ? "US" : country;
        });
    }

    public static String getAppName() {
        return Calls.note(() -> "Meadowrun");
    }

    public static String getMajorVersionString() {
        return Calls.note(() -> VERSION.substring(0, Math.max(VERSION.lastIndexOf('.'), 0)));
    }

    public static String getVersionString() {
        return Calls.note(() -> VERSION);
    }

    public static String getProxyServer() {
        return Calls.note(() -> PROXY);
    }

    public static String getDNSServersForCURL() {
        return Calls.note(() -> "");
    }

    public static String getDeviceGAID() {
        return Calls.note(() -> "");
    }

    public static String getIMEI() {
        return Calls.note(() -> "");
    }

    public static String getIMSI() {
        return Calls.note(() -> "");
    }

    public static String getIPByHostName(String host) {
        return Calls.note(() -> {
            try {
                return InetAddress.getByName(host).getHostAddress();
            } catch (UnknownHostException e) {
                return "";
            }
        }, host);
    }

    public static long getRAMSize() {
        return Calls.note(() -> system().getTotalMemorySize());
    }

    public static long getCPUFrequency() {
        return Calls.note(() -> {
            try (Stream<String> lines = Files.lines(Path.of("/proc/cpuinfo"))) {
                return lines.filter(line -> line.startsWith("cpu MHz"))
                    .map(line -> (long) (Double.parseDouble(line.substring(line.indexOf(':') + 1)) * 1e6))
                    .findFirst()
                    .orElse(USUAL_CPU_FREQUENCY);
            } catch (IOException e) {
                return USUAL_CPU_FREQUENCY;
            }
        });
    }

    public static long getAvailableSpaceInBytes() {
        return Calls.note(() -> {
            final Path folder = Desktop.FOLDER != null ? Desktop.FOLDER : Path.of(System.getProperty("java.io.tmpdir"));
            return folder.toFile().getUsableSpace();
        });
    }

    /** Megabytes, as the next three. */
    public static int getTotalRAM() {
        return Calls.note(() -> (int) (system().getTotalMemorySize() / MEGABYTE));
    }

    public static int getTotalAppHeapMemorySize() {
        return Calls.note(() -> (int) (Runtime.getRuntime().maxMemory() / MEGABYTE));
    }

    public static int getTotalSystemAvailableMemorySize() {
        return Calls.note(() -> (int) (system().getFreeMemorySize() / MEGABYTE));
    }

    public static float getUsedMemory() {
        final Runtime runtime = Runtime.getRuntime();
        return Calls.note(() -> (float) (runtime.totalMemory() - runtime.freeMemory()) / MEGABYTE);
    }

    /** Seconds between now and a time stamp. */
    public static float getTimeDifference(int timeStamp) {
        return Calls.note(() -> (float) Math.abs(System.currentTimeMillis() / 1000 - timeStamp), timeStamp);
    }

    public static boolean isConnectedByWifi() {
        return Calls.note(() -> HAS_WIFI);
    }

    public static boolean isDeviceKindle() {
        return Calls.note(() -> false);
    }

    public static float getBrightness() {
        return Calls.note(() -> 1f);
    }

    public static void setBrightness(float brightness) {
        Calls.note(brightness);
    }

    public static Context getContext() {
        return Calls.note(() -> new Context());
    }

    // Texts

    /** Width, "+" and height, as the labels draw it. On the drawing thread. */
    public static String getActualContentSize(String text, String font, String size, String width) {
        return Calls.note(
            () -> Surface.measure(text, font, Float.parseFloat(size), Integer.parseInt(width)), text, font, size, width);
    }

    /** Letters, digits, some signs and the given characters stay as they are. */
    public static String urlEncoding(String text, String kept) {
        return Calls.note(() -> {
            final StringBuilder encoded = new StringBuilder();
            text.codePoints().forEach(c -> {
                final boolean isPlain = c < 128 && Character.isLetterOrDigit(c);
                if (isPlain || NEVER_ENCODED.indexOf(c) >= 0 || kept.indexOf(c) >= 0) {
                    encoded.appendCodePoint(c);
                    return;
                }
                for (byte part : Character.toString(c).getBytes(StandardCharsets.UTF_8))
                    encoded.append(String.format("%%%02X", part));
            });
            return encoded.toString();
        }, text, kept);
    }

    /** Base64 of an HMAC, and a line feed. */
    public static String GenerateSha256(String key, String text) {
        return Calls.note(() -> {
            try {
                final Mac mac = Mac.getInstance("HmacSHA256");
                mac.init(new SecretKeySpec(key.getBytes(StandardCharsets.UTF_8), "HmacSHA256"));
                return Base64.getEncoder().encodeToString(mac.doFinal(text.getBytes(StandardCharsets.UTF_8))) + "\n";
            } catch (GeneralSecurityException e) {
                throw new IllegalStateException(e);
            }
        });
    }

    public static boolean copyToClipBoard(String text) {
        Desktop.setClipboard(text);
        return Calls.note(() -> true, text);
    }

    public static String getClipBoardText() {
        return Calls.note(Desktop::getClipboard);
    }

    // Other programs and dialogs

    public static boolean openURL(String url) {
        return Calls.note(() -> !Desktop.HAS_WINDOW || Desktop.openPage(url), url);
    }

    public static void openWebView(String url, int x, int y, int width, int height) {
        Calls.note(url, x, y, width, height);
        if (Desktop.HAS_WINDOW) Desktop.openPage(url);
    }

    public static void destroyWebView() {
        Calls.note();
    }

    public static boolean sendEmail(String subject, String text, String address) {
        return Calls.note(() -> false, subject, text, address);
    }

    public static boolean sendSMS(String text) {
        return Calls.note(() -> false, text);
    }

    /** Nobody answers without a window, unless a test has set the number of a button. */
    public static void showMessageBox(
        String title, String message, String first, String second, String third, int tag, long userData, long delegate) {
        final int answer = Calls.note(() -> -1, title, message, first, second, third, tag);
        if (answer < 0 && !Desktop.HAS_WINDOW) return;
        Calls.later(() -> {
            final int button =
                answer >= 0 ? answer : Desktop.ask(title, message, new String[] {first, second, third});
            if (button >= 0) onMessageButtonClick(delegate, tag, button, userData);
        });
    }

    public static void likeUsAlert(String title, String message, String page, String yes, String no) {
        Calls.note(title, message, page, yes, no);
    }

    public static void showPlusOneButton(String url, int x, int y) {
        Calls.note(url, x, y);
    }

    public static void hidePlusOneButton() {
        Calls.note();
    }

    public static void scheduleLocalNotifications(String seconds, String text) {
        Calls.note(seconds, text);
    }

    public static void scheduleLocalNotificationsNew(String seconds, String text, String kind) {
        Calls.note(seconds, text, kind);
    }

    public static void cancelAndClearNotifications() {
        Calls.note();
    }

    // Files. Paths without a "/" at the beginning are packaged with the game.

    public static String[] listAssetsContents(String folder) {
        return Calls.note(() -> {
            final String[] names = asset(folder).toFile().list();
            if (names == null) return new String[0];
            Arrays.sort(names);
            return names;
        }, folder);
    }

    /** A folder with all that is in it. */
    public static boolean copyFile(String from, String to) {
        return Calls.note(() -> {
            final Path source = asset(from);
            final Path target = Path.of(to);
            try (Stream<Path> files = Files.walk(source)) {
                for (Path file : (Iterable<Path>) files::iterator) {
                    final Path copy = target.resolve(source.relativize(file).toString());
                    if (Files.isDirectory(file)) {
                        Files.createDirectories(copy);
                        continue;
                    }
                    Files.createDirectories(copy.toAbsolutePath().getParent());
                    Files.copy(file, copy, StandardCopyOption.REPLACE_EXISTING);
                }
                return true;
            } catch (IOException e) {
                return false;
            }
        }, from, to);
    }

    /** False as soon as an entry would land outside of the folder. */
    public static boolean unzip(String archive, String folder) {
        return Calls.note(() -> {
            final Path target = Path.of(folder).toAbsolutePath().normalize();
            try (InputStream file = Files.newInputStream(asset(archive)); ZipInputStream zip = new ZipInputStream(file)) {
                for (ZipEntry entry = zip.getNextEntry(); entry != null; entry = zip.getNextEntry()) {
                    final Path path = target.resolve(entry.getName()).normalize();
                    if (!path.startsWith(target)) return false;
                    Files.createDirectories(entry.isDirectory() ? path : path.getParent());
                    if (!entry.isDirectory()) Files.copy(zip, path, StandardCopyOption.REPLACE_EXISTING);
                }
                return true;
            } catch (IOException e) {
                return false;
            }
        }, archive, folder);
    }

    public static void saveImageToPhotoLibrary(String path) {
        Calls.note(path);
        final boolean saved = Desktop.FOLDER == null ? Files.exists(Path.of(path)) : keepPicture(Path.of(path));
        Calls.later(() -> Meadowrun.onSaveImage(saved));
    }

    // The program

    public static void exitGame() {
        Calls.note();
        quit();
    }

    public static void killApp() {
        Calls.note();
        quit();
    }

    public static void onKeyBackDown() {
        Calls.note();
        if (!Meadowrun.passBack()) showHomeScreen();
    }

    /** Nothing in the game wanted the back key, so it is the phone's. */
    private static void showHomeScreen() {
        Calls.note();
        quit();
    }

    // Services that a desktop doesn't have

    public static void nativeCrashed() {
        Calls.note();
    }

    public static void saveCrash() {
        Calls.note();
    }

    public static void uploadInstallEvent(String id) {
        Calls.note(id);
    }

    public static void uploadUpdateEvent(String id) {
        Calls.note(id);
    }

    public static void uploadPurchaseEvent(double amount, String currency) {
        Calls.note(amount, currency);
    }

    public static void recordPurchaseHistory(String receipt, String user) {
        Calls.note(receipt, user);
    }

    public static boolean submitAchievement(String id, float progress) {
        return Calls.note(() -> true, id, progress);
    }

    private static OperatingSystemMXBean system() {
        return (OperatingSystemMXBean) ManagementFactory.getOperatingSystemMXBean();
    }

    private static Path asset(String path) {
        return Desktop.CONTENT.resolve(path);
    }

    private static boolean keepPicture(Path picture) {
        try {
            final Path folder = Files.createDirectories(Desktop.FOLDER.resolve("pictures"));
            Files.copy(picture, folder.resolve(System.currentTimeMillis() + "-" + picture.getFileName()));
            return true;
        } catch (IOException e) {
            return false;
        }
    }

    private static void quit() {
        if (Desktop.HAS_WINDOW) Desktop.quit();
    }
}
