package android.content;

/** What a phone hands to native code that asks for system services. A desktop has none. */
public class Context {
    public static final String CONNECTIVITY_SERVICE = "connectivity";

    public Object getSystemService(String name) {
        return null;
    }
}
