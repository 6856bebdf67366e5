// A browser runs none of the page's code for a push.
export {};
